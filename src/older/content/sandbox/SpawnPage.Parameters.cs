/*
 * Builds the spawn page's section for the settings of new characters. Parameters stacks the rows;
 * Choice and Switch each make one row and hand its buttons to the sub-panel attached to it, which
 * keeps them in its own fields.
 */
namespace Tarnwick.Data.Older;

using Tarnwick.Data.Menus;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

internal sealed partial class SpawnPage
{
    /// <summary>
    /// Makes one tab per value of the enum, so a new member gets a tab labelled with its own name
    /// without a change here. The _buttons entry leads from a tab back to its value.
    /// </summary>
    private static Node Choice<T>(string name, Key key, SpawnChoiceSubPanel<T> choice) where T : struct, Enum
    {
        Node bar = Ui.TabBar();
        foreach (T value in Enum.GetValues<T>())
        {
            bar.Holding(Ui.Tab(value.ToString()).Grow().AsHighlighted(out UIHighlightedButton button));
            choice._buttons.Add(button, value);
        }

        return Ui.Column(Stepping(Ui.ListItem(name), bar, 1, key), bar).Gap(Theme.TinyGap).With(choice);
    }

    private static Node Switch(string name, Sprite icon, Key key, SpawnSwitchSubPanel option)
    {
        Node off = Ui.SwitchLook(isOn: false);
        Node on = Ui.SwitchLook(isOn: true).Hidden();
        ButtonNode row = Ui.ListItem(name, icon).Holding(Ui.Layer(off, on).Size(44f, 24f)).Shortcut(key);
        // Both looks share one layer and the row starts with only the off look visible, so the two
        // lists must stay opposite for the highlight to swap them.
        option._switch = new UIHighlightedButton { _button = row, _activateObjects = [on], _deactivateObjects = [off] };
        return row.With(option._switch).With(option);
    }

    private Node Parameters() => Ui.Column(
            Ui.Heading("New characters"),
            Choice("Team", Key.Y, new UISpawnTeamSubPanel()),
            Choice("Mood", Key.R, new UISpawnBehaviourSubPanel()),
            Switch("Can see you", Icons.Eye, Key.Q, new UISpawnCanSeePlayerPanel()),
            Switch("Friendly fire", Icons.Users, Key.E, new UISpawnFrendlyFierSubPanel()))
        .Named("Parameters").Grow().AsPanel(_panel._parametersPanel = _parameters);
}

namespace Tarnwick.Data.Menus;

using Tarnwick.Engine.UI;
using Tarnwick.Toolkit.UI;

/// <summary>The question for a save's name, and the one that follows when the name is taken.</summary>
internal static class SaveNameDialogs
{
    private const int LongestName = 40;

    /// <summary>A layer to put last in a screen. It is empty until the panel is shown.</summary>
    public static Node Build(string title, out UICreateSavePanel panel)
    {
        WindowNode naming = Ui.Window(title, 480f,
            Ui.TextField("Name").As(out TextField name),
            Ui.Actions(Ui.Button("Save", Icons.Save).Primary().AsButton(out UIButton save)));
        name.CharacterLimit = LongestName;
        naming.AsPanel(new UICreateSavePanel { _closeButton = naming.Cross, _createSaveButton = save, _saveNameField = name }, out panel);

        WindowNode replacing = Ui.Dialog("Replace the save?", "A save with this name exists already.",
            Ui.Button("Cancel").Keep(out ButtonNode cancel),
            Ui.Button("Replace").Danger().AsButton(out UIButton replace));
        cancel.ClosesThe(replacing);
        replacing.AsPanel(
            new UIRewriteSavePanel
            {
                _closeButton =
                replacing.Cross,
                _rewriteSaveButton = replace,
                _savePanel = panel
            }, out UIRewriteSavePanel taken);
        panel._saveExistPanel = taken;
        return Ui.Layer(naming.Fill(), replacing.Fill()).Named("Save name").Fill();
    }
}

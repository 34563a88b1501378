using Tarnwick.Engine.UI;

/// <summary>Clicks the neighbour of the highlighted button in a list, so that a key can go through a list that has no cursor.</summary>
public sealed class ButtonStepper : Component
{
    [Authored] internal SceneObject _list = null!;
    [Authored] internal int _step = 1;

    public void Step()
    {
        List<UIHighlightedButton> buttons = _list.GetAllInChildren<UIHighlightedButton>();
        if (buttons.Count == 0)
            return;

        UIHighlightedButton next = buttons[(buttons.FindIndex(button => button.IsHighlighted) + _step + buttons.Count) % buttons.Count];
        next.SimulateClick();
        next.GetInParents<ScrollView>()?.Reveal(next.Button.Rect);
    }
}

/// <summary>A button that can show that it is the chosen one.</summary>
public class UIHighlightedButton : UIButton
{
    /// <summary>Shown only while highlighted.</summary>
    [Authored] internal List<SceneObject> _activateObjects = [];

    /// <summary>Hidden while highlighted.</summary>
    [Authored] internal List<SceneObject> _deactivateObjects = [];

    public bool IsHighlighted { get; private set; }

    public virtual void Highlight() => ShowHighlight(true);

    public virtual void Unhighlight() => ShowHighlight(false);

    public void SetHighlighted(bool highlighted)
    {
        if (highlighted)
            Highlight();
        else
            Unhighlight();
    }

    private void ShowHighlight(bool highlighted)
    {
        _activateObjects.ForEach(shown => shown.SetActive(highlighted));
        _deactivateObjects.ForEach(hidden => hidden.SetActive(!highlighted));
        IsHighlighted = highlighted;
    }
}

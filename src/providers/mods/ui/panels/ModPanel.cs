namespace Tarnwick.Providers.Mods.UI;

/// <summary>A page or a dialog of the workshop, which lies over the browser while it is open.</summary>
public class ModPanel : Component
{
    public event Action? Opened;

    public bool IsOpen => SceneObject.IsActive;

    /// <summary>Whether it is open, and no other panel was opened over it.</summary>
    public bool HasFocus => Manager.OpenPanels is [.., var front] && front == this;

    private ModPanels Manager => field ??= GetInParents<ModPanels>(true)!;

    public void Open()
    {
        Manager.OpenPanels.Remove(this);
        Manager.OpenPanels.Add(this);
        SceneObject.SetActive(true);
        Opened?.Invoke();
    }

    public virtual void Close()
    {
        Manager.OpenPanels.Remove(this);
        SceneObject.SetActive(false);
    }
}

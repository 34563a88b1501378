/// <summary>A page of the older sandbox window, with objects elsewhere on the screen that come and go with it.</summary>
public class UISandboxPanel : UIPanel, IDisposable
{
    public List<SceneObject> ActivateObjects { get; set; } = [];

    public override void Show()
    {
        base.Show();
        ActivateObjects.ForEach(linked => linked.SetActive(true));
    }

    public override void Hide()
    {
        base.Hide();
        ActivateObjects.ForEach(linked => linked.SetActive(false));
    }

    public virtual void Dispose()
    {
    }
}

/// <summary>A part of a window that is shown and hidden by itself.</summary>
public class UIPanel : Component
{
    public virtual event Action<UIPanel>? Showed;

    public virtual event Action<UIPanel>? Hided;

    public bool IsShowed { get; private set; }

    public void SetShown(bool isShown)
    {
        if (isShown)
            Show();
        else
            Hide();
    }

    public virtual void Show()
    {
        SceneObject.SetActive(true);
        IsShowed = true;
        Showed?.Invoke(this);
    }

    public virtual void Hide()
    {
        SceneObject.SetActive(false);
        IsShowed = false;
        Hided?.Invoke(this);
    }
}

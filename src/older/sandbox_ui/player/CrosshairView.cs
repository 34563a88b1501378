/// <summary>The picture of one kind of crosshair.</summary>
public sealed class CrosshairView
{
    [Authored] internal SceneObject? _crosshair;
    [Authored] internal CrosshairType _crosshairType;

    public CrosshairType CrosshairType => _crosshairType;

    public void Show() => _crosshair?.SetActive(true);

    public void Hide() => _crosshair?.SetActive(false);
}

namespace Pelloran.Ironrut;

using Tarnwick.Engine.UI;

/// <summary>
/// A part of a tank that works one image of the scene's HUD, with all that is drawn below it, while its tank is selected.
/// </summary>
[RunOrder(AfterCameras)]
public abstract class TankHudUnit : PausableUnit
{
    public const int AfterCameras = 10;

    private List<Graphic> graphics = [];
    private bool isSelected;

    protected Image Element { get; private set; } = null!;

    /// <summary>Of the image's object. Without one, the component is idle.</summary>
    protected abstract string ElementName { get; }

    public void Selected(bool isSelectedNow)
    {
        if (isSelected && !isSelectedNow)
            Show(false);

        isSelected = isSelectedNow;
    }

    /// <returns>A warning about what is missing from the tank, or null.</returns>
    protected abstract string? FindParts();

    /// <returns>Whether the image is to be seen.</returns>
    protected abstract bool Refresh();

    protected virtual string WarningFor(SceneObject? found) => $"{ElementName} cannot be found in the scene.";

    protected void Retire()
    {
        Selected(false);
        DestroyComponent();
    }

    protected override void WhenStarted()
    {
        if (ElementName.Length == 0 || (FindParts() ?? Find_Image()) is not { } warning)
            return;

        Log.Warning(warning);
        DestroyComponent();
    }

    protected override void AfterUpdates()
    {
        if (isSelected && graphics.Count > 0)
            Show(Refresh());
    }

    private string? Find_Image()
    {
        SceneObject? found = Scene.FindNamed(ElementName);
        if (found?.Get<Image>() is not { } image)
            return WarningFor(found);

        (Element, graphics) = (image, image.GetAllInChildren<Graphic>());
        return null;
    }

    private void Show(bool isShown)
    {
        foreach (Graphic graphic in graphics)
            graphic.IsEnabled = isShown;
    }
}

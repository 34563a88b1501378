/*
 * Slides a panel between two heights at a steady speed. Both buttons go through Choose, which
 * saves the choice and calls Aim; Aim sets the target height and shows the one button that still
 * has something to do, and EachFrame does the moving.
 */
namespace Kestrow;

using Tarnwick.Engine.UI;

/// <summary>A drawer of buttons that slides in and out, and remembers how it was left.</summary>
public sealed class MobileButtonsPanel : UiComponent
{
    private const string OpenKey = "ButtonsPanelIsOpen";

    public float CloseY;
    public float OpenY;
    public float OpenCloseSpeed = 1000f;
    public Button OpenButton = null!;
    public Button CloseButton = null!;

    public float TargetY { get; private set; }

    protected override void WhenStarted()
    {
        OpenButton.Clicked += () => Choose(isOpen: true);
        CloseButton.Clicked += () => Choose(isOpen: false);
        Aim(isOpen: Preferences.GetInt(OpenKey) == 1);
        // Jumps straight to the remembered height, so the panel does not slide when the scene
        // starts.
        Rect.Offset = Rect.Offset with { Y = TargetY };
    }

    protected override void EachFrame() =>
        Rect.Offset = Rect.Offset with { Y = Maths.MoveTowards(Rect.Offset.Y, TargetY, OpenCloseSpeed * Clock.DeltaTime) };

    private void Choose(bool isOpen)
    {
        Preferences.SetInt(OpenKey, isOpen ? 1 : 0);
        Aim(isOpen);
    }

    private void Aim(bool isOpen)
    {
        TargetY = isOpen ? OpenY : CloseY;
        OpenButton.SceneObject.SetActive(!isOpen);
        CloseButton.SceneObject.SetActive(isOpen);
    }
}

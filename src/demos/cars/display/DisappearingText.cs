/*
 * Fades the lettering out and destroys it after the first passage of the chosen kind through the
 * trigger. Both trigger callbacks lead to FadeIf, which starts the Fade routine once.
 */
namespace Kestrow;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>A hint that hangs in the world until something passes through its trigger.</summary>
public sealed class DisappearingText : Component
{
    /// <summary>Lettering in a see-through material.</summary>
    public MeshVisual Text = null!;

    public float DisappearTime = 3f;
    public DisappearAction Action;

    private bool _hasBegun;

    public enum DisappearAction { OnEnter, OnExit }

    protected override void WhenTriggerEntered(Collider other) => FadeIf(DisappearAction.OnEnter);

    protected override void WhenTriggerLeft(Collider other) => FadeIf(DisappearAction.OnExit);

    private void FadeIf(DisappearAction passage)
    {
        if (passage != Action || _hasBegun)
            return;

        // Set before the routine starts, so that further passages cannot run a second fade on the
        // same material.
        _hasBegun = true;
        StartRoutine(Fade(Text.OwnMaterial(0)));
    }

    private IEnumerator<Wait> Fade(Material ink)
    {
        for (float left = DisappearTime; left > 0f; left -= Clock.DeltaTime)
        {
            // With 3 seconds in all, 1.5 left gives half opacity. A DisappearTime of 0 skips the
            // loop, and with it the division.
            ink.Color = ink.Color.WithAlpha(left / DisappearTime);
            yield return Wait.NextFrame;
        }

        Text.SceneObject.Destroy();
    }
}

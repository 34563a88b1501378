/*
 * Builds a point light on a scene object of its own, so it does not depend on what exploded, then
 * fades its intensity to zero and destroys the object.
 */
namespace Game.ExplosionSystem;

using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Tweens;

/// <summary>Leaves a light where the explosion was, which dies down and goes.</summary>
public sealed class LightUpSurroundings : ExplodeReactor
{
    private const float ReachInRadii = 2.5f;

    [Authored] internal Color _color = Color.White;
    [Authored] internal float _intensity = 5f;
    [Authored] internal float _seconds = 0.5f;

    public override string Name => "LIGHT UP";

    public override void ReactOnExplode(ExplosionData explosionData)
    {
        var glow = new SceneObject("Blast light");
        // Raised one unit so that a blast at ground level still lights the surface around it.
        glow.Transform.Position = explosionData.ExplosionPosition + Vector3.Up;
        Light light = glow.Add(new Light
        {
            Kind = LightKind.Point,
            Color = _color,
            Intensity = _intensity,
            Range = explosionData.ExplosionRadius * ReachInRadii,
        });
        // The object goes only once the fade has ended; the light's range stays put, at 10 for a
        // radius of 4.
        Tween.To(() => light.Intensity, value => light.Intensity = value, 0f, _seconds).Of(light).Then(() => glow.Destroy());
    }
}

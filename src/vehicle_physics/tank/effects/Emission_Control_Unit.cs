/*
 * Sets the rate of a particle emitter each frame from the speed of a reference wheel. WhenStarted
 * looks the wheel up by name unless one is assigned, and destroys the object with a warning if
 * there is none. It may also dim the particles once to suit the main light.
 */
namespace Pelloran.Ironrut;

using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Makes the emitter beside it give more, the faster a wheel travels: the dust behind a track.</summary>
public sealed class Emission_Control_Unit : PausableUnit
{
    public const int OverTime = 0;
    public const int OverDistance = 1;

    public Body? Reference_Rigidbody;
    public string Reference_Name = "";
    public string Reference_Parent_Name = "";
    public float Max_Velocity = 7f;
    public int Emission_Type = OverDistance;

    /// <summary>The share of the rate, by the square of the share of the speed.</summary>
    public Curve Curve = Curve.Empty;

    public float Max_Rate = 2f;
    public bool Adjsut_Alpha = true;
    public float Standard_Light_Intensity = 1.4f;

    private ParticleEmitter emitter = null!;

    protected override void WhenStarted()
    {
        emitter = Require<ParticleEmitter>();
        Reference_Rigidbody ??= ReferenceWheel.Find(GetInParents<Body>()?.Transform, Reference_Parent_Name, Reference_Name)?.Get<Body>();
        if (Reference_Rigidbody is null)
        {
            Log.Warning($"'Reference_Rigidbody' is not assigned in {SceneObject.Name} in {Transform.Root.Name}");
            SceneObject.Destroy();
        }
        else if (Adjsut_Alpha)
        {
            Adjust_Start_Color_Alpha();
        }
    }

    protected override void EachFrame()
    {
        if (Reference_Rigidbody is null)
            return;

        // Squares are compared, so half of Max_Velocity reads the curve at 0.25. A curve value of
        // 1 gives Max_Rate.
        float rate = Curve.Evaluate(Reference_Rigidbody.Velocity.LengthSquared() / (Max_Velocity * Max_Velocity)) * Max_Rate;
        if (Emission_Type == OverDistance)
            emitter.PerMetre = rate;
        else if (Emission_Type == OverTime)
            emitter.PerSecond = rate;
    }

    private void Adjust_Start_Color_Alpha()
    {
        // The clamp lets a weak light lower the alpha but a strong one not raise it: an intensity
        // of 0.7 against 1.4 halves it. Without a main light the colour stays as it is.
        if (Main_Light_Control_Unit.Instance?.Main_Light is { } light)
            emitter.Color = emitter.Color.WithAlpha(emitter.Color.A * Maths.Clamp01(light.Intensity / Standard_Light_Intensity));
    }
}

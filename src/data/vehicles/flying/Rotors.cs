namespace Tarnwick.Data.Vehicles;

using HelicopterPhysics.Mechanics.Rotors;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using static Tarnwick.Data.Modelling.Shapes;
using static Tarnwick.Data.Vehicles.HelicopterModels;

/// <summary>A helicopter's two rotors: light bodies on driven joints that break when a blade strikes something solid.</summary>
internal static class Rotors
{
    /// <summary>Degrees a second.</summary>
    public const float FullSpeed = 1300f;
    public const float TailShareOfMass = TailMass / (MainMass + TailMass);

    private const float MainMass = 5f;
    private const float TailMass = 0.4f;
    private const int BlurPixels = 128;

    private static readonly Material Blur = new() { AssetName = "Rotor blur", Blending = Blending.Transparent, IsLit = false };

    /// <summary>The first two are for speeds at which the blades themselves still show.</summary>
    private static Texture[] Smears => field ??= [.. new[] { 0.02f, 0.05f, 0.1f, 0.2f }.Select(Smear)];

    private static Mesh Dish => field ??= MakeDish();

    public static HeliMainRotor AddMain(SceneObject root)
    {
        SceneObject rotor = root.AddChild("Main rotor", Hub);
        rotor.Add(new BoxCollider { Size = V(2f * RotorRadius, 0.1f, 0.3f) });
        rotor.AddModel("Head", RotorHead);
        AxisJoint joint = Mount(rotor, MainMass, inertia: 18f, strength: 3000f);
        (joint.Axis, joint.SecondAxis) = (Vector3.Up, Vector3.Forward);
        return Dress(rotor, new HeliMainRotor { Joint = joint }, () => Blade(RotorRadius, 0.3f), Quaternion.Identity, RotorRadius);
    }

    public static HeliTailRotor AddTail(SceneObject root)
    {
        SceneObject rotor = root.AddChild("Tail rotor", TailHub);
        rotor.Add(new BoxCollider { Size = V(0.08f, 2f * TailRotorRadius, 0.16f) });
        AxisJoint joint = Mount(rotor, TailMass, inertia: 0.6f, strength: 600f);
        var onItsSide = Quaternion.FromAngles(0f, 0f, 90f);
        return Dress(rotor, new HeliTailRotor { Joint = joint }, () => Blade(TailRotorRadius, 0.15f), onItsSide, TailRotorRadius);
    }

    /// <summary>The strength is above the load of a hard landing, and half that of stopping this inertia at a blade's tip.</summary>
    private static AxisJoint Mount(SceneObject rotor, float mass, float inertia, float strength)
    {
        Body airframe = rotor.Transform.Parent!.Require<Body>();
        rotor.Add(new Body { Mass = mass, Inertia = new Vector3(inertia), MaxSpin = 40f, AngularDamping = 0f, Interpolates = true });
        return rotor.Add(new AxisJoint(AxisFreedom.Locked)
        {
            ConnectedBody = airframe,
            TurnX = AxisFreedom.Free,
            TwistDrive = new AxisDrive(Spring: inertia * 400f, Damper: 0f, MaxForce: inertia * 30f),
            BreakForce = strength,
        });
    }

    // Blades are modelled flat, and then turned into the rotor's plane.
    private static T Dress<T>(SceneObject rotor, T part, Func<Shape> blade, Quaternion plane, float radius) where T : BaseRotor
    {
        SceneObject right = rotor.AddModel("Right blade", () => blade().Rotate(plane));
        SceneObject left = rotor.AddModel("Left blade", () => blade().Yaw(180).Rotate(plane));
        SceneObject disc = rotor.AddChild("Blur", default, plane);
        disc.Transform.LocalScale = new Vector3(radius);
        disc.Add(new MeshVisual { Mesh = Dish, Material = Blur, CastsShadows = false });
        disc.SetActive(false);
        rotor.Add(new HeliRotorBlur
        {
            BlurGeo = disc,
            BlurMat = Blur,
            BlurTextures = [.. Smears],
            Blades = [left, right],
            MaxDPS = FullSpeed
        });

        (part.LeftRotor, part.RightRotor, part.MaxPitch) = (left.Transform, right.Transform, 12f);
        (part.Source, part.RotorDestroyClip) = (rotor.Add(new SoundSource { NearDistance = 15f }), FlyingSounds.RotorSnap);
        return rotor.Add(part);
    }

    /// <summary>A shallow cone of radius 1 that thickens to its rim, as a flat disc could not be seen edge-on.</summary>
    private static Mesh MakeDish()
    {
        const float Rim = 0.96f;

        var dish = Ring([(0.01f, 0f), (Rim, 0.035f), (Rim, 0.065f)], sides: 32).ToMesh("Rotor blur");
        dish.Uvs = [.. dish.Positions.Select(point => new Vector2(point.X + 1f, point.Z + 1f) / 2f)];
        return dish;
    }

    /// <summary>Two blades, each trailing off over a share of the way to the next.</summary>
    private static Texture Smear(float trail) => Texture.Generate(BlurPixels, BlurPixels, uv =>
    {
        Vector2 at = uv * 2f - Vector2.One;
        float behind = Maths.Repeat(MathF.Atan2(at.Y, at.X) / MathF.PI, 1f);
        float blade = MathF.Max(MathF.Exp(-behind / trail), Maths.InverseLerp(0.97f, 1f, behind));
        return at.Length() > 0.9f ? Palette.Yellow.WithAlpha(0.45f + 0.4f * blade) : Palette.Charcoal.WithAlpha(0.22f + 0.5f * blade);
    });
}

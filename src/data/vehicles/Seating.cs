namespace Tarnwick.Data.Vehicles;

/// <summary>
/// How a driver sits. Places are in the vehicle's space; those of the right hand and foot are mirrored about the hips for the left.
/// </summary>
/// <param name="Hips">The hip joints: a hand above the cushion. The top of the head is 0.83 m higher.</param>
/// <param name="Wrist">No further than 0.5 m from the shoulder, which is 0.48 m above the hips.</param>
/// <param name="Ankle">No further than 0.8 m from the hips.</param>
/// <param name="Exit">Where the driver stands after getting out.</param>
public sealed record Seating(Vector3 Hips, Vector3 Wrist, Vector3 Ankle, Vector3 Exit)
{
    private static readonly Vector3 HipsToPelvisRoot = new(0f, 0.13f, 0.15f);
    private static readonly Vector3 HipsToEye = new(0f, 0.71f, 0.17f);

    /// <summary>Degrees by which the back leans backwards. A rider who crouches has a negative one.</summary>
    public float Recline { get; init; }

    /// <summary>Of the right hand. Unturned, its fingers point forwards and its thumb up; roll 90 is palm down.</summary>
    public Vector3 HandAngles { get; init; }

    public Vector3 FootAngles { get; init; }

    /// <inheritdoc cref="DriverSetup.Headroom"/>
    public float? Headroom { get; init; }

    /// <summary>A steering wheel or a handlebar that takes the hands along when it turns.</summary>
    public Transform? Held { get; init; }

    /// <summary>Just in front of the face.</summary>
    public Vector3 Eye => Hips + Lean * HipsToEye;

    private Quaternion Lean => Quaternion.FromAngles(-Recline, 0f, 0f);

    /// <summary>Adds the seat's markers to a template whose root is at the origin.</summary>
    public DriverSetup AddTo(SceneObject root)
    {
        SceneObject seat = root.AddChild("Driver's seat");
        SceneObject exit = root.AddChild("exitPoint", Exit);
        exit.Add(new LevelMarker { _offset = Exit });
        var setup = new DriverSetup
        {
            Root = seat.Transform,
            PelvisRoot = seat.AddChild("pelvisIK", Hips + Lean * HipsToPelvisRoot, Lean).Transform,
            ExitPoint = exit.Transform,
            Headroom = Headroom,
        };
        (setup.LeftHandIKRoot, setup.RightHandIKRoot) = AddPair(seat, "HandIK", Wrist, HandAngles);
        (setup.LeftLegIKRoot, setup.RightLegIKRoot) = AddPair(seat, "LegIK", Ankle, FootAngles);
        setup.LeftHandIKRoot.SetParent(Held ?? seat.Transform);
        setup.RightHandIKRoot.SetParent(Held ?? seat.Transform);
        return setup;
    }

    private (Transform Left, Transform Right) AddPair(SceneObject seat, string name, Vector3 place, Vector3 angles) => (
        seat.AddChild($"left{name}", place with { X = 2f * Hips.X - place.X }, Quaternion.FromAngles(angles.X, -angles.Y, -angles.Z))
            .Transform,
        seat.AddChild($"right{name}", place, Quaternion.FromAngles(angles)).Transform);
}

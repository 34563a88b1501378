using Core.Systems.InteractableSystem;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Turns a primitive's measures into its mesh and its object, and a placed primitive into its save record and back.</summary>
public static class PrimitivesCreationHelper
{
    private const string UnknownType = "Unknown primitive type: ";

    /// <summary>By the name that a descriptor gives the kind.</summary>
    private static readonly Dictionary<string, Func<PrimitiveParams>> Kinds = new()
    {
        ["Box"] = () => new BoxParams(),
        ["Sphere"] = () => new SphereParams(),
        ["Wedge"] = () => new WedgeParams(),
        ["Stair"] = () => new StairParams(),
        ["Cylinder"] = () => new CylinderParams(),
        ["Cone"] = () => new ConeParams(),
        ["CylindricalArcBlock"] = () => new CylindricalArcBlockParams(),
        ["RingTube"] = () => new RingTubeParams(),
        ["ConicalFrustum"] = () => new ConicalFrustumParams(),
        ["Torus"] = () => new TorusParams(),
    };

    private static readonly Dictionary<string, Type> KindsByKey =
        Kinds.Values.Select(create => create()).ToDictionary(kind => kind.Type, kind => kind.GetType());

    /// <summary>Older maps hold values that were carried over from another kind's slider, so the widest range of a label counts.</summary>
    private static readonly Dictionary<string, (float Min, float Max)> LimitsByLabel = KindsByKey.Values
        .SelectMany(SliderField.Of).Select(field => field.Slider).GroupBy(slider => slider.Label)
        .ToDictionary(alike => alike.Key, alike => (alike.Min(slider => slider.Min), alike.Max(slider => slider.Max)));

    /// <summary>The default measures for a descriptor's primitive name, if there is such a kind.</summary>
    public static PrimitiveParams? CreateParams(string primitiveName) => Kinds.GetValueOrDefault(primitiveName)?.Invoke();

    /// <summary>A new mesh that stands on the origin, and is then turned by the rotation offset.</summary>
    public static Mesh? CreatePrimitiveMesh(PrimitiveParams parameters)
    {
        if (parameters.Generate() is not { } mesh)
        {
            Log.Error(UnknownType + parameters.Type);
            return null;
        }

        return StandUp(mesh, parameters.RotationOffset);
    }

    /// <summary>A drawn, solid object in the scene. Giving the pose here spares the collider a move.</summary>
    public static SceneObject CreatePrimitive(PrimitiveParams parameters, Material material, Pose? pose = null)
    {
        Mesh mesh = CreatePrimitiveMesh(parameters) ?? throw new ArgumentException(UnknownType + parameters.Type, nameof(parameters));
        var primitive = new SceneObject(parameters.Type) { Layer = Layers.Floor };
        primitive.Transform.Pose = pose ?? Pose.Identity;
        primitive.Add(new MeshVisual { Mesh = mesh, Materials = [.. mesh.Submeshes.Select(_ => material)] });
        Mesh solid = parameters.GenerateSolid() is { } coarse ? StandUp(coarse, parameters.RotationOffset) : mesh;
        primitive.Add(new MeshCollider { Mesh = solid, IsConvex = parameters.ConvexColliderIsEnabled });
        return primitive;
    }

    public static PrimitiveSaveData ConstructSaveData(PrimitiveInteractable primitiveInteractable)
    {
        PrimitiveParams parameters = primitiveInteractable.PrimitiveParams!;
        Transform root = primitiveInteractable.Root;
        return new PrimitiveSaveData
        {
            ResourceID = primitiveInteractable.ResourceID,
            Position = root.Position,
            Rotation = root.Rotation,
            Scale = root.LocalScale,
            RotationOffset = parameters.RotationOffset,
            ParamsType = parameters.Type,
            ParamsJson = FlatJson.Write(parameters),
            Materials = [.. primitiveInteractable.MaterialsResourcesID.OrderBy(slot => slot.Key).Select(slot => slot.Value)],
        };
    }

    /// <summary>The saved measures, held to what sliders could have given. The rotation offset is left to the caller.</summary>
    /// <exception cref="System.Text.Json.JsonException">The record's measures cannot be read.</exception>
    public static PrimitiveParams? LoadParams(PrimitiveSaveData saveData)
    {
        if (!KindsByKey.TryGetValue(saveData.ParamsType ?? "", out Type? kind))
        {
            Log.Error(UnknownType + saveData.ParamsType);
            return null;
        }

        var parameters = (PrimitiveParams)FlatJson.Read(saveData.ParamsJson ?? "", kind);
        foreach (SliderField field in parameters.SliderFields)
        {
            (float min, float max) = LimitsByLabel[field.Slider.Label];
            float value = field.Read(parameters);
            field.Write(parameters, float.IsNaN(value) ? field.Slider.DefaulValue : Maths.Clamp(value, min, max));
        }

        return parameters;
    }

    private static Mesh StandUp(Mesh mesh, Vector3 angles)
    {
        Vector3 foot = mesh.Bounds.Center with { Y = mesh.Bounds.Min.Y };
        Quaternion turn = Quaternion.Around(Vector3.Forward, angles.Z) * Quaternion.Around(Vector3.Up, angles.Y)
                          * Quaternion.Around(Vector3.Right, angles.X);
        for (int i = 0; i < mesh.VertexCount; i++)
            (mesh.Positions[i], mesh.Normals[i]) = (turn * (mesh.Positions[i] - foot), turn * mesh.Normals[i]);

        mesh.ShareWithEquals();
        return mesh;
    }
}

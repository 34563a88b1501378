namespace Tarnwick.Data.Building;

using CodeBase.Gameplay.Entities.Building;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Impacts;

/// <summary>Turns a shape into something that the build tool can place: an intact model, its debris and its snap points.</summary>
/// <param name="Name">Of the root.</param>
/// <param name="Shape">What is seen.</param>
/// <param name="Solid">What is run into: a collider for each of its solids.</param>
internal sealed record PieceTemplate(string Name, Shape Shape, Shape Solid)
{
    /// <summary>The width of a floor and the height of a storey. Support rays reach just past half of it.</summary>
    public const float Module = 3f;

    public BuildType Type { get; init; } = BuildType.None;

    public Surface Surface { get; init; } = Surfaces.Metal;

    /// <summary>The colour of the debris.</summary>
    public Color Color { get; init; } = Palette.Slate;

    /// <summary>What breaks off, if not simply the solids.</summary>
    public Shape? Breakable { get; init; }

    /// <summary>Where the support rays start, if not in the middle of the solids.</summary>
    public Vector3? Center { get; init; }

    public SceneObject Build() => Build(new BuildingPart()).SceneObject;

    /// <summary>Whatever must stop with the piece goes under its <c>_initialPartsRoot</c>, added by <paramref name="equip"/>.</summary>
    public T Build<T>(T piece, Action<T, SceneObject>? equip = null) where T : BuildingPart
    {
        var root = new SceneObject(Name) { Layer = Layers.Floor };
        root.Add(piece);
        root.Add(new ImpactSurface { Surface = Surface });
        piece.BuildType = Type;
        piece.IsFloor = Type == BuildType.Floor;
        piece._center = root.AddChild("Center", Center ?? Solid.Bounds.Center).Transform;
        piece._destroyAudio = root.AddChild("Crash").Add(new SoundSource { NearDistance = 12f });
        piece._destroyClips = [.. CrashOf(Surface)];

        // Debris and falling pieces are on another layer, so they hold nothing up.
        piece._otherDemolitionFindLayerMask = GameLayers.Scenery;

        piece._initialPartsRoot = root.AddChild("Intact");
        Shape.AddAsChild(piece._initialPartsRoot, EntityTemplate.ModelName);
        Solid.AddSolidsTo(piece._initialPartsRoot.AddChild(EntityTemplate.CollidersName));
        piece._destroyedPartsRoot = Rubble.AddTo(root, Breakable ?? Solid, Color, Surface);
        piece._buildingTriggersRoot = SnapPoints.AddTo(root, Type);
        equip?.Invoke(piece, piece._initialPartsRoot);
        return EntityTemplate.Complete(piece);
    }

    private static SoundClip[] CrashOf(Surface surface) => surface == Surfaces.Wood ? ImpactSounds.Splinter
        : surface == Surfaces.Glass ? ImpactSounds.Shatter
        : surface == Surfaces.Stone ? BuildingSounds.Collapse
        : ImpactSounds.Metal;
}

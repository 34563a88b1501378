namespace Tarnwick.Data.App;

using System.Reflection;
using System.Runtime.CompilerServices;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Tarnwick.Data.Characters;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Maps;
using Tarnwick.Data.Menus;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Stickmen;
using Tarnwick.Data.Vehicles;
using Tarnwick.Data.Workshop;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Providers.Mods;
using Tarnwick.Toolkit.Impacts;

/// <summary>What would stall a frame of play if it were left until it is needed, in steps that are each short.</summary>
internal sealed class RehearsalSteps
{
    private const BindingFlags AnyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;
    private const int ModellingThreads = 3;

    private readonly List<Visual> _visuals = [];
    private Queue<Action>? _left;

    public bool AreDone => _left is { Count: 0 };

    /// <summary>Scenery, bodies, clips, textures and sounds are plain data, which needs no main thread. The menu's come first.</summary>
    public static void StartOnOtherThreads()
    {
        // Scenery names its surfaces, whose effects are scene objects.
        _ = Statics<Surface>(typeof(Surfaces)).Count();

        // The first craft file costs many times what later ones do.
        VehicleCraftSaveData craft = BuiltInCrafts.Buggy().ToRecord();

        IEnumerable<Action> modelling =
        [
            Scenery.MenuBackdrop.Prepare,
            () => _ = PersonController.Standard,
            .. Statics<Mannequin>(typeof(MenuStage)).Select(mannequin => (Action)mannequin.Prepare),
            .. Statics<Scenery>(typeof(Scenery)).Select(scenery => (Action)scenery.Prepare),
            .. Groundwork.All.Select(work => (Action)work.Finish),
            () => _ = CarGlass.CrackedMaterials,
            .. Statics<Mannequin>(typeof(Looks)).Concat(Looks.Citizens.Values).Select(mannequin => (Action)mannequin.Prepare),
            () => CraftJson.Read(CraftJson.Write(craft)),
            StuntValleyMap.Scenery.Prepare,
            .. Statics<MaterialEntity>(typeof(MapMaterials)).Select(material => (Action)(() => MapMaterials.Of(material))),
            .. Faces.Names.Select(name => (Action)(() => Texture.TryDecode(Faces.Named(name).EncodePng(), out _, out _))),
            ModJson.Prepare,
        ];
        SpareCores.Work(modelling, model => model(), ModellingThreads);

        // A clip is synthesised on another thread as soon as it exists, and the clips of a class come to exist together.
        foreach (Type type in GameContent.ContentTypes.Where(HoldsClips))
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);
    }

    /// <summary>Has the shaders compiled for what the menu's cards show: scenery, maps, crafts and people.</summary>
    public static void RehearseMenuPictures()
    {
        Material[] finishes = [.. Statics<Material>(typeof(Finishes))];
        Material face = SeedPictures.FaceOf(Faces.Named(Faces.Names.First()));
        Material[] paints = [MapMaterials.Of(MapMaterials.Basic), MapMaterials.Of(MapMaterials.Glass), face];
        foreach (Material material in finishes.Concat(paints))
            Drawing.LooksToRehearse.Add(new SurfaceLook(material, IsOnMesh: true, IsSkinned: false));

        foreach (Material material in finishes.Where(finish => finish.Texture is null))
            Drawing.LooksToRehearse.Add(new SurfaceLook(material, IsOnMesh: true, IsSkinned: true));
    }

    public void DoNext()
    {
        _left ??= new Queue<Action>(List());
        Log.Guard(_left.Dequeue());
    }

    /// <summary>The last step, which is long and needs the light of a location: the next frame that is drawn compiles the shaders.</summary>
    public void Finish()
    {
        _visuals.ForEach(Drawing.Rehearse);
        _visuals.Clear();
        Scene.FindAll<Visual>().ForEach(Drawing.Rehearse);

        IEnumerable<Material> decals = Statics<IReadOnlyList<Material>>(typeof(Decals)).SelectMany(materials => materials);
        foreach (Material material in decals.Append(EntitiesContent.Outline))
            Drawing.LooksToRehearse.Add(new SurfaceLook(material, IsOnMesh: true, IsSkinned: false));

        Drawing.LooksToRehearse.Add(new SurfaceLook(EntitiesContent.Outline, IsOnMesh: true, IsSkinned: true));

        // The first picture costs many times what later ones do.
        PictureStudio.Take(new Portrait { Subject = BuiltInCrafts.Buggy().BuildModel });

        // Modelling leaves much garbage, whose collection would otherwise fall into the first minute of play.
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    private static bool HoldsClips(Type type) =>
        type.GetFields(AnyStatic).Any(field => field.FieldType == typeof(SoundClip) || field.FieldType == typeof(SoundClip[]));

    private static IEnumerable<PropertyInfo> StaticProperties<T>(Type owner) =>
        owner.GetProperties(AnyStatic).Where(property => property.PropertyType == typeof(T));

    private static IEnumerable<T> Statics<T>(Type owner) => StaticProperties<T>(owner).Select(property => (T)property.GetValue(null)!);

    private IEnumerable<Action> List()
    {
        foreach (PropertyInfo effect in StaticProperties<ParticleEmitter>(typeof(ParticleEffects)))
            yield return () => Rehearse(((ParticleEmitter)effect.GetValue(null)!).SceneObject);

        foreach (AssetCatalogue catalogue in (AssetCatalogue[])[Assets.ByPath, Assets.ByAddress])
        {
            foreach (string key in catalogue.TemplateKeys)
                yield return () => Rehearse(catalogue.Load<SceneObject>(key));
        }
    }

    /// <param name="template">Null if it was withdrawn while it waited for its turn.</param>
    private void Rehearse(SceneObject? template)
    {
        if (template is null)
            return;

        Template.Rehearse(template);
        _visuals.AddRange(template.GetAllInChildren<Visual>(includeInactive: true));
    }
}

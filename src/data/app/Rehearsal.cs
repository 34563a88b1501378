namespace Tarnwick.Data.App;

using System.Reflection;
using System.Runtime.CompilerServices;
using CodeBase.Gameplay.Crafts;
using CodeBase.Infrastructure.Factories;
using CodeBase.Infrastructure.Services;
using CodeBase.UI.Windows;
using Tarnwick.Data.Crafts;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Injection;
using Tarnwick.Engine.Rendering;

/// <summary>
/// Behind the first location's loading window, does what would otherwise stall a frame of play: builds the templates, compiles the
/// code that copies them and the shaders that draw them. The sounds it has made from the very start.
/// </summary>
internal sealed class Rehearsal : Component
{
    private const BindingFlags AnyStatic = BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    protected override void WhenStarted() => StartMakingSounds();

    protected override void EachFrame()
    {
        Container scene = SceneDirector.SceneContainer;
        if (!scene.Has<EntityFactory>() || scene.TryResolve<UIService>()?.GetWindow<UILoadingWindow>() is null)
            return;

        IsEnabled = false;
        StartRoutine(RehearseOnceCovered());
    }

    private static IEnumerator<Wait> RehearseOnceCovered()
    {
        yield return Wait.NextFrame;
        RehearseTemplates(Assets.ByAddress);
        RehearseTemplates(Assets.ByPath);
        RehearseEffects();
        Scene.FindAll<Visual>().ForEach(Drawing.Rehearse);

        // The first picture and the first craft file cost many times what later ones do.
        PictureStudio.Take(new Portrait { Subject = BuiltInCrafts.Buggy().BuildModel });
        CraftJson.Read(CraftJson.Write(BuiltInCrafts.Buggy().ToRecord()));

        // Modelling leaves much garbage, whose collection would otherwise fall into the first minute of play.
        yield return Wait.NextFrame;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
    }

    private static void RehearseTemplates(AssetCatalogue catalogue)
    {
        foreach (string key in catalogue.TemplateKeys.ToList())
            Log.Guard(() => Rehearse(catalogue.Load<SceneObject>(key)!));
    }

    private static void RehearseEffects()
    {
        foreach (ParticleEmitter effect in StaticProperties<ParticleEmitter>(typeof(ParticleEffects)))
            Rehearse(effect.SceneObject);

        IEnumerable<Material> decals = StaticProperties<IReadOnlyList<Material>>(typeof(Decals)).SelectMany(materials => materials);
        foreach (Material material in decals.Append(EntitiesContent.Outline))
            Drawing.LooksToRehearse.Add(new SurfaceLook(material, IsOnMesh: true, IsSkinned: false));

        Drawing.LooksToRehearse.Add(new SurfaceLook(EntitiesContent.Outline, IsOnMesh: true, IsSkinned: true));
    }

    private static void Rehearse(SceneObject template)
    {
        Template.Rehearse(template);
        template.GetAllInChildren<Visual>(includeInactive: true).ForEach(Drawing.Rehearse);
    }

    /// <summary>A clip is synthesised on another thread as soon as it exists, and the clips of a class come to exist together.</summary>
    private static void StartMakingSounds()
    {
        foreach (Type type in typeof(Rehearsal).Assembly.GetTypes().Where(HoldsClips))
            RuntimeHelpers.RunClassConstructor(type.TypeHandle);

        static bool HoldsClips(Type type) =>
            type.GetFields(AnyStatic).Any(field => field.FieldType == typeof(SoundClip) || field.FieldType == typeof(SoundClip[]));
    }

    private static IEnumerable<T> StaticProperties<T>(Type owner) =>
        owner.GetProperties(AnyStatic)
            .Where(property => property.PropertyType == typeof(T))
            .Select(property => (T)property.GetValue(null)!);
}

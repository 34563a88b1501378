/*
 * Builds the spawner gun and the rubber duck that it fires at first. Duck is a catalogue entry of
 * its own, and Build hands it to the gun as the loaded entity. Static initialisers run in the
 * order they are written, so Duck must stay above SpawnerGun to be set whenever Build reads it.
 */
namespace Tarnwick.Data.Weapons.Gadgets;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem.SpawnerGun;
using Tarnwick.Data.Effects;
using Tarnwick.Data.Entities;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Weapons.Kit;
using Tarnwick.Engine.Input;
using Tarnwick.Engine.Physics;
using static Tarnwick.Data.Modelling.Shapes;

/// <summary>The spawner gun, and the duck that it comes loaded with.</summary>
public static class SpawnerGuns
{
    public static ResourceEntity Duck { get; } =
        Catalogue.Entry(new ResourceEntity
        {
            ID = "3b6a92e38ee24280af8496efef781f99",
            Name = "Rubber duck",
            Description = "What the spawner gun fires until you load it.",
            ResourceTags = [ResourceTag.Prop],
        }, BuildDuck);

    /// <summary>
    /// The key's name is put into the text once, when this property is initialised, so it does not
    /// follow a later change.
    /// </summary>
    public static WeaponEntity SpawnerGun { get; } = WeaponsContent.Entry(
        "8e8777ac02314d639677e82f0f0bee57", "Spawner gun", Build,
        $"Fires anything from the catalogue. Press {KeyNames.Printed("C")} to load it.");

    private static SceneObject BuildDuck() => new EntityTemplate("Rubber duck", GadgetModels.Duck)
    {
        Mass = 10f,
        Solids = Solids.Hull,
        Surface = Surfaces.Rubber,
        Material = new PhysicsMaterial { Bounce = 0.6f },
    }.Build();

    /// <summary>
    /// At 200 shots a minute they come 0.3 seconds apart, so a held trigger fires the 12 in the
    /// magazine in about 3.3 seconds.
    /// </summary>
    private static SceneObject Build() => new GunTemplate("Spawner gun", GadgetModels.SpawnerGun, V(0, GadgetModels.Axis, 0.55f))
    {
        Hold = GunHold.Shouldered(foreEndHeight: 0.022f),
        ShotsAMinute = 200,
        IsAutomatic = true,
        Magazine = 12,
        Recoil = (0.9f, 0.3f, 0.09f),
        Blast = new MuzzleBlast(GadgetSounds.Quacks) { Shake = 0.015f, Extra = () => ParticleEffects.Puffs(Palette.White, 7, 0.16f) },
    }.Build(new SpawnerGun { _injectedEntity = Duck, _throwForce = 24f }).SceneObject;
}

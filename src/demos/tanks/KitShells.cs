/*
 * Holds the templates for the demo's shells and explosions, each built on first use and then kept.
 * Both shells go through Shell, and their visible bursts through Burst, which switches off the
 * blast's own harm.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Vehicles.Armour;

/// <summary>The demo's shells. Their bursts are only for show: all harm is done by the kit's own rules.</summary>
internal static class KitShells
{
    public const float Speed = 260f;

    public static SceneObject ArmourPiercing => field ??= Shell("Armour-piercing shell", () => new Bullet_Control_Unit
    {
        Type = Bullet_Control_Unit.ArmourPiercing,
        Attack_Point = 1300f,
        Impact_Object = Burst(2.5f),
        Ricochet_Object = TankEffects.Ricochet,
    });

    public static SceneObject HighExplosive => field ??= Shell("High-explosive shell", () => new Bullet_Control_Unit
    {
        Type = Bullet_Control_Unit.HighExplosive,
        Attack_Point = 800f,
        Explosion_Radius = 9f,
        Explosion_Force = 60_000f,
        Explosion_Object = LargeBurst,
    });

    /// <summary>
    /// Shared by the high-explosive shell and the artillery in Mission.
    /// </summary>
    public static SceneObject LargeBurst => field ??= Template.Build(() => Burst(6f));

    /// <summary>The end of a tank: a fireball, and then the fire that stays.</summary>
    public static SceneObject BrewUp => field ??= Template.Build(() =>
    {
        // The common root lets the fireball and the lasting fire be placed as one object.
        var root = new SceneObject("Brew-up");
        Burst(7f).Transform.SetParent(root.Transform);
        TankEffects.Wreck.Instantiate(root.Transform);
        return root;
    });

    private static SceneObject Burst(float radius) => Shells.Burst(new Blast(radius) { IsHarmful = false });

    /// <summary>
    /// The flight comes as a function so that its component, and any burst it names, is made inside
    /// the template's build. Initial_Velocity is set here for both kinds, and so matches what
    /// KitTankBuilder.Arm gives the muzzle.
    /// </summary>
    private static SceneObject Shell(string name, Func<Bullet_Control_Unit> flight) => Template.Build(() =>
    {
        SceneObject shell = Shells.TankShell(name, flight());
        shell.Require<Bullet_Control_Unit>().Initial_Velocity = Speed;
        return shell;
    });
}

/*
 * Lists the tanks as templates, each built when first asked for and then reused. Every one goes
 * through Build with a name, a design and a function that picks its running gear and crew.
 * Variants of one tank, such as Badger and AlliedBadger, share a design and differ in crew.
 */
namespace Tarnwick.Data.Demos.Tanks;

using Pelloran.Ironrut;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Vehicles.Armour;

/// <summary>The tanks of the demo. A menu offers each by its name up to the underscore.</summary>
internal static class KitTanks
{
    private static readonly Color EnemyRed = Color.Lerp(Palette.Brick, Palette.Red, 0.3f).Darker(0.1f);

    public static SceneObject Badger => field ??= Build("Badger_Player", TankDesigns.Battle, kit => kit.ForPlayer());

    public static SceneObject Lynx => field ??= Build("Lynx_Player", Light(TankDesigns.Hunter), kit => kit.ForPlayer());

    /// <summary>
    /// The outer "with" is applied after Light, so the speed is 14 and not 10, while the hit points
    /// and reload time stay Light's.
    /// </summary>
    public static SceneObject Hare => field ??= Build("Hare_Player",
        Light(TankDesigns.BattleIn(Palette.Khaki)) with { TopSpeed = 14f }, kit => kit.OnTyres().ForPlayer());

    public static SceneObject Mole => field ??= Build("Mole_Player",
        TankDesigns.HunterIn(Palette.Olive) with { TopSpeed = 6f, HitPoints = 4000f }, kit => kit.OnChains().ForPlayer());

    public static SceneObject AlliedBadger => field ??= Build("Badger_AI", TankDesigns.Battle, kit => kit.ForAI());

    public static SceneObject AlliedLynx => field ??= Build("Lynx_AI", Light(TankDesigns.Hunter), kit => kit.ForAI());

    public static SceneObject Raider => field ??= Build("Raider_AI", Light(TankDesigns.BattleIn(EnemyRed)), kit => kit.ForAI());

    public static SceneObject Brute => field ??= Build("Brute_AI",
        TankDesigns.HunterIn(Palette.Slate) with { TopSpeed = 6f, HitPoints = 4500f, ReloadSeconds = 3f },
            kit => kit.WithGrousers().ForAI());

    /// <summary>Drives about behind the title, with a camera that drifts by itself.</summary>
    public static SceneObject Showpiece => field ??= Build("Badger_Show", TankDesigns.Battle, kit => kit.ForAI().WithDemoCamera());

    /// <summary>
    /// Replaces three values of any design, whatever they were, and keeps the rest.
    /// </summary>
    private static TankDesign Light(TankDesign design) => design with { TopSpeed = 10f, HitPoints = 2000f, ReloadSeconds = 1.3f };

    /// <summary>
    /// The crew function runs between the constructor and Finish, so it meets a seated hull but can
    /// still change its parts. LocksOn is switched off for every design here.
    /// </summary>
    private static SceneObject Build(string name, TankDesign design, Func<KitTankBuilder, KitTankBuilder> crew) =>
        Template.Build(() => crew(new KitTankBuilder(name, new TankBuilder(design with { LocksOn = false }).BuildHull())).Finish());
}

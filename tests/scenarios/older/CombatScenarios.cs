/*
 * Plays out fights and wounds in a running game and checks the health and the surface paint that
 * result. The constructor spawns the hero at Spot, waits for the loading window to go and sets the
 * camera, so a test begins with the hero in place. Victim and Arm then set the stage, and the test
 * strikes, runs the game and reads the outcome, with HealthOf for health.
 */
namespace Tarnwick.Scenarios.Older;

using Game.DamageSystem;
using Game.InteractiveSystem;
using Game.Older;
using Game.Settings;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.Older;
using Tarnwick.Data.Older.Characters;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Painting;

public sealed partial class CombatScenarios : IDisposable
{
    private static readonly Vector3 Spot = new(6f, 0f, -12f);

    /// <summary>
    /// The initializer runs before the constructor body, which needs the game to spawn the hero.
    /// </summary>
    private readonly PlayedGame _game = PlayedGame.StartAt("older-plane");
    private readonly RagdollCharacterController _hero;

    public CombatScenarios()
    {
        _hero = _game.SpawnCharacter(OlderCharacters.Soldier, Spot);
        _game.RunUntil(() => Scene.Find<UILoadingWindow>() is null, seconds: 5f);
        _game.Watch(Spot + new Vector3(3.2f, 1.5f, 1.6f), Spot + new Vector3(0f, 0.95f, 1.3f));
    }

    public void Dispose() => _game.Dispose();

    [Scenario("older-weapons")]
    public void GunsAndBladesHurtWhoeverStandsInFront()
    {
        foreach (ResourceEntity weapon in (ResourceEntity[])[OlderWeapons.Pistol, OlderWeapons.Rifle, OlderWeapons.Bat])
        {
            bool isGun = weapon.EntityType == EntityType.Firearm;
            // A gun's victim stands 3 units ahead, but the bat has to reach its victim, so that
            // one stands at 1.3.
            RagdollCharacterController victim = Victim(isGun ? 3f : 1.3f);
            InteractableObject held = Arm(weapon, victim);
            // Read after Arm has let 0.7 seconds pass, so the loss seen later comes from the
            // strike and not from the arming.
            Assert.Equal(100, HealthOf(victim));
            if (isGun)
                _hero.Shot();
            else
                _hero.Hit();

            _game.RunUntil(() => HealthOf(victim) < 100, seconds: 1.5f);
            _game.RunFrames(2);
            _game.Picture(weapon.ResourceName);
            _hero.StopShooting();
            Assert.Equal(100, HealthOf(_hero));
            // The hero stays for the next weapon, so the old weapon and victim must make room at
            // the same places.
            held.Destroy();
            victim.SceneObject.Destroy();
        }
    }

    [Scenario("older-deep-wounds")]
    public void WoundsSinkInOnlyWithAdvancedGore()
    {
        RagdollCharacterController victim = Victim(ahead: 3f);
        DeformPointSetter setter = victim.GetInChildren<DeformPointSetter>()!;
        SurfacePaint paint = setter._meshRenderer.Paint;
        Transform chest = victim.TargetAimRoot;
        var wound = new PaintBrush(Palette.Blood, radius: 0.1f, PaintShape.Hole);
        Assert.True(wound.Paint(setter._paintable, chest.Position + Vector3.Back * 0.12f, Quaternion.Identity));
        _game.Watch(chest.Position + new Vector3(0.9f, 0.15f, -0.6f), chest.Position);
        _game.RunFrames(2);
        _game.Picture("plain");
        // A hole alone sets no collapse point while the setting is off.
        Assert.Null(paint.CollapsePoint);

        new GoreSettings().SwitchAdvancedGoreState();
        _game.RunFrames(2);
        _game.Picture("advanced");
        // No new stroke was made: the wound painted earlier gets its point once the setting
        // changes, within 0.02 of the chest.
        Assert.InRange(Vector3.Distance(paint.CollapsePoint!.Value, chest.Position), 0f, 0.02f);

        setter.Stop();
        _game.RunFrames(2);
        Assert.Null(paint.CollapsePoint);
    }

    /// <summary>
    /// The cast drops the fraction, so 99.5 reads as 99 and even a slight wound counts as below
    /// 100.
    /// </summary>
    private static int HealthOf(RagdollCharacterController character) => (int)character._characterHealth.CurentHealth;

    /// <summary>
    /// The turn of 180 degrees makes the victim face the hero, who looks along Z from Spot.
    /// </summary>
    private RagdollCharacterController Victim(float ahead) =>
        _game.SpawnCharacter(OlderCharacters.Dummy, Spot + Vector3.Forward * ahead, yaw: 180f);

    private InteractableObject Arm(ResourceEntity weapon, RagdollCharacterController against) => Arm(weapon, against.TargetAimRoot);

    /// <summary>
    /// The weapon must be in hand before the stance is set and the aim taken. The wait at the end
    /// lets the pose settle, so the caller can strike at once.
    /// </summary>
    private InteractableObject Arm(ResourceEntity weapon, Transform target)
    {
        InteractableObject held = _game.SpawnProp(weapon, Spot + Vector3.Left * 2f);
        _hero.Require<InteractableObject>().GetInteractive<IGrabber>()!.Grab(held.GetInteractive<IGrabbable>());
        _hero.ApplyCharacterSetup(CharacterStandMode.Combat, CharacterMoveMode.Strafe);

        // A gun is held to the right, and shoots straight ahead.
        _hero.LookAt(target.Position + Vector3.Left * 0.13f);
        _game.Run(0.7f);
        return held;
    }
}

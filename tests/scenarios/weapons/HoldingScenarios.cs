/*
 * Checks that both hands of a person reach the grip points of the gun they hold, lowered and
 * aimed, seen from outside and from the player's own view. Both tests walk the same Guns list, and
 * Misses turns hands that are too far off into messages. These are gathered and asserted once at
 * the end, so one bad gun does not hide the others.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Weapons;
using Tarnwick.Data.Weapons.Gadgets;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Input;
using Tarnwick.Toolkit.Cameras;

public sealed class HoldingScenarios
{
    /// <summary>
    /// The largest accepted distance in metres between a hand and its grip point; exactly 0.03
    /// still passes.
    /// </summary>
    private const float Slack = 0.03f;

    private static readonly WeaponEntity[] Guns =
    [
        Firearms.Pistol, Firearms.Rifle, Firearms.Shotgun, Firearms.SniperRifle, Firearms.MachineGun,
        GravityGuns.GravityGun, PortalGuns.PortalGun, BubbleGuns.BubbleGun, BalloonGuns.BalloonGun, SpawnerGuns.SpawnerGun,
    ];

    [Scenario("guns-held")]
    public void EveryGunSitsInBothHandsLoweredAndAimed()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        Vector3 spot = game.Ahead(6f);
        Humanoid[] models = [game.Bystander(spot), game.Bystander(spot + new Vector3(-1.5f, 0f, 0f))];
        models[0].Animator.Transform.Rotation = models[1].Animator.Transform.Rotation = Quaternion.FromAngles(0f, -65f, 0f);
        SceneObject view = new("View");
        view.Transform.SetPose(spot + new Vector3(-1.15f, 1.5f, 2.4f), Quaternion.FromAngles(4f, 180f, 0f));
        // The high priority lets this fixed camera win over the player's, so the pictures show the
        // two models.
        view.Add(new VirtualCamera { Priority = 1000, FieldOfView = 38f });
        // Only the second model is put in combat mode: the first shows the lowered pose and the
        // second the aimed one, side by side.
        models[1].SetCombatMode(CombatMode.Concentrated, true);
        List<string> misses = [];

        foreach (WeaponEntity kind in Guns)
        {
            RangeWeapon[] guns = [.. models.Select(model => Hand(game, model, kind))];
            game.Run(0.7f);
            game.Picture(kind.Name);
            misses.AddRange([.. Misses(models[0], $"{kind.Name} lowered"), .. Misses(models[1], $"{kind.Name} aimed")]);
            if (kind == Firearms.Pistol || kind == Firearms.Rifle)
                WatchReload(game, models[0], kind.Name);

            // Both guns are removed and two frames run so that the models are empty-handed before
            // the next kind is handed over.
            Array.ForEach(guns, gun => gun.DestroySelf());
            game.RunFrames(2);
        }

        Assert.True(misses.Count == 0, string.Join("\n", misses));
    }

    [Scenario("guns-first-person")]
    public void EveryGunSitsInBothHandsInFirstPerson()
    {
        using PlayedGame game = Shooting.StartOnTheRange();
        game.Press(Key.X);
        List<string> misses = [];

        foreach (WeaponEntity kind in Guns)
        {
            game.PickUp<RangeWeapon>(kind);
            game.Run(0.4f);
            game.Picture($"{kind.Name}-lowered");
            misses.AddRange(Misses(game.Player, $"{kind.Name} lowered"));

            game.Press(Key.V);
            game.Run(0.6f);
            game.Picture($"{kind.Name}-raised");
            misses.AddRange(Misses(game.Player, $"{kind.Name} aimed"));

            // The reference is taken before P drops the gun, because the hand no longer leads to
            // it afterwards.
            var gun = (RangeWeapon)game.Player.CurrentGrabbedObject!;
            game.Press(Key.P);
            gun.DestroySelf();
        }

        Assert.True(misses.Count == 0, string.Join("\n", misses));
    }

    /// <summary>
    /// Takes a picture every 0.35 seconds until the reload ends, so the number of pictures follows
    /// its length.
    /// </summary>
    private static void WatchReload(PlayedGame game, Humanoid person, string name)
    {
        person.PlayReload();
        for (int moment = 0; person.ReloadIsPlaying(); moment++)
        {
            game.Run(0.35f);
            game.Picture($"reload-{name}-{moment}");
        }
    }

    private static RangeWeapon Hand(PlayedGame game, Humanoid person, WeaponEntity kind)
    {
        // The gun appears 50 up, clear of the models, and is grabbed before any frame runs, so it
        // has no time to fall.
        RangeWeapon gun = game.Spawn<RangeWeapon>(kind, Vector3.Up * 50f);
        person.GrabItem(gun);
        return gun;
    }

    /// <summary>
    /// Returns one message for each hand beyond Slack, so a gap of 0.05 at the left hand ends in
    /// "the LeftHand is 0.05 m off", and a good grip gives none. The distances are measured when
    /// the result is enumerated, so callers must do that while the pose still holds.
    /// </summary>
    private static IEnumerable<string> Misses(Humanoid person, string what)
    {
        var gun = (RangeWeapon)person.CurrentGrabbedObject!;
        return from hand in new[] { (Bone: HumanBone.LeftHand, Target: gun.LeftHandIK),
            (Bone: HumanBone.RightHand, Target: gun.RightHandIK) }
               let gap = Vector3.Distance(person.Animator.Bone(hand.Bone)!.Position, hand.Target.Position)
               where gap > Slack
               select $"{what}: the {hand.Bone} is {gap:0.00} m off";
    }
}

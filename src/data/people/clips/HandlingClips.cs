namespace Tarnwick.Data.People.Clips;

using Tarnwick.Data.Posing;
using Tarnwick.Engine.Animation;
using static BodySide;
using static Posture;

/// <summary>What the hands do with things. All but the throw are meant for a layer masked to the upper body.</summary>
public static class HandlingClips
{
    private static readonly KeyPose Carrying = Stand.Back(lean: -5, twist: -14).Head(twist: 12)
        .Hand(Right, 0.16f, 1.66f, 0.52f, flare: 25).Grip(Right, 0.6f).Arm(Left, -8, 16, 30);

    /// <summary>Holding someone up at arm's length.</summary>
    public static MotionClip Carry => field ??= ClipDraft.Still("Carry", Carrying).Bake();

    /// <summary>Both hands closed around a handle. Only the fingers are meant to show.</summary>
    public static MotionClip Grip => field ??= ClipDraft.Still("Grip", Stand.Grip(0.85f)).Bake();

    /// <summary>Hurling what the right hand carries; it lets go at <see cref="PersonEvents.Throw"/>.</summary>
    public static MotionClip Throw => field ??= MakeThrow();

    /// <summary>Fists up.</summary>
    public static MotionClip FistsReady => field ??= ClipDraft.Idle("FistsReady", 1.2f, phase => Stand.Back(lean: 9 + Gait.Wave(phase))
        .Head(nod: -4)
        .Cover(Right).Arm(Left, 46 + 2 * Gait.Wave(phase), 10, 100, inward: 8).Grip(1f)).Bake();

    /// <summary>A gun at the shoulder. IK puts the hands on the gun itself; this sets the shoulders, the elbows and the fingers.</summary>
    public static MotionClip Aim => field ??= ClipDraft.Still("Aim", Stand.Back(lean: 6).Head(tilt: -5)
        .Turn("clavicle_l", 0, 22, 0).Turn("clavicle_r", 0, 6, 0)
        .Hand(Right, 0.14f, 1.34f, 0.28f, flare: 30).Hand(Left, 0.06f, 1.35f, 0.48f, flare: 10)
        .Wrist(Left, palmDown: -60).Grip(Right, 0.8f).Grip(Left, 0.55f)).Bake();

    /// <summary>The right hand keeps the pistol; the left fetches a magazine from the belt, slaps it home and works the slide.</summary>
    public static MotionClip ReloadPistol => field ??= MakeReloadPistol();

    /// <summary>The left hand keeps the gun; the right pulls the magazine, fetches another, seats it and works the bolt.</summary>
    public static MotionClip ReloadLongGun => field ??= MakeReloadLongGun();

    private static MotionClip MakeThrow()
    {
        KeyPose wound = Carrying.Hips(0.04f, -0.08f, -0.08f, twist: 26).Back(lean: -14, twist: 34).Head(twist: -54)
            .Hand(Right, 0.4f, 1.62f, -0.3f, flare: 45).Arm(Left, 62, 30, 50);
        KeyPose released = Carrying.Hips(-0.02f, -0.07f, 0.1f, lean: 8, twist: -18).Back(lean: 12, twist: -26).Head(nod: -16, twist: 40)
            .Hand(Right, 0.14f, 1.62f, 0.78f, flare: 35).Grip(Right, 0f).Arm(Left, -20, 24, 80).RaiseHeel(Right, 35);
        KeyPose spent = released.Back(lean: 30, twist: -38).Hand(Right, -0.18f, 0.92f, 0.66f, flare: 35);
        return new Timeline(Carrying).At(0.28f, wound).At(0.43f, released).At(0.57f, spent).At(0.95f, Stand)
            .Draft("Throw").Event(PersonEvents.Whoosh, 0.32f).Event(PersonEvents.Throw, 0.42f).Bake();
    }

    private static MotionClip MakeReloadPistol()
    {
        KeyPose ready = Stand.Back(lean: 4).Hand(Right, 0.1f, 1.3f, 0.42f, flare: 15).Hand(Left, 0.03f, 1.27f, 0.4f, flare: 15).Grip(0.8f);
        KeyPose raised = ready.Head(nod: 20, twist: 6).Hand(Right, 0.1f, 1.3f, 0.3f, flare: 15).Wrist(Right, palmDown: -25, cock: 15);
        return new Timeline(ready)
            .At(0.18f, raised.Hand(Left, -0.06f, 1.16f, 0.28f, flare: 20).Grip(Left, 0.2f))
            .At(0.42f, raised.Back(lean: 6, twist: -8).Hand(Left, -0.2f, 1.03f, 0.06f, flare: 20).Grip(Left, 0.3f))
            .At(0.68f, raised.Hand(Left, 0.05f, 1.13f, 0.3f, flare: 20).Wrist(Left, palmDown: -60))
            .At(0.78f, raised.Hand(Left, 0.07f, 1.26f, 0.31f, flare: 20).Wrist(Left, palmDown: -60)
                .Hand(Right, 0.1f, 1.33f, 0.3f, flare: 15))
            .At(0.98f, raised.Hand(Left, 0.02f, 1.42f, 0.36f, flare: 50).Wrist(Left, palmDown: 40))
            .At(1.1f, raised.Hand(Left, 0.01f, 1.42f, 0.24f, flare: 50).Wrist(Left, palmDown: 40))
            .At(1.35f, ready)
            .Draft("ReloadPistol").Bake();
    }

    private static MotionClip MakeReloadLongGun()
    {
        KeyPose ready = Stand.Back(lean: 4).Turn("clavicle_l", 0, 18, 0)
            .Hand(Left, 0.04f, 1.28f, 0.44f, flare: 10).Hand(Right, 0.14f, 1.24f, 0.22f, flare: 25)
            .Wrist(Left, palmDown: -60, cock: 35, back: 20).Grip(0.7f);
        KeyPose held = ready.Head(nod: 22, twist: 8).Hand(Left, 0.02f, 1.3f, 0.42f, flare: 10);
        return new Timeline(ready)
            .At(0.22f, held.Hand(Right, 0.12f, 1.17f, 0.3f, flare: 25))
            .At(0.4f, held.Hand(Right, 0.17f, 1.02f, 0.28f, flare: 25))
            .At(0.7f, held.Back(lean: 7, twist: 10).Hand(Right, 0.22f, 1.02f, 0.02f, flare: 20).Grip(Right, 0.3f))
            .At(1.02f, held.Hand(Right, 0.13f, 1.06f, 0.3f, flare: 25))
            .At(1.14f, held.Hand(Right, 0.11f, 1.19f, 0.3f, flare: 25).Hand(Left, 0.02f, 1.33f, 0.42f, flare: 10))
            .At(1.38f, held.Hand(Right, 0.16f, 1.34f, 0.32f, flare: 45))
            .At(1.5f, held.Hand(Right, 0.18f, 1.33f, 0.18f, flare: 45))
            .At(1.8f, ready)
            .Draft("ReloadLongGun").Bake();
    }
}

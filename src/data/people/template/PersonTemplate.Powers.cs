namespace Tarnwick.Data.People;

using Core.Systems.InteractableSystem;
using Tarnwick.Data.Modelling;
using Tarnwick.Data.People.Clips;
using Tarnwick.Data.Sound;
using Tarnwick.Engine.Audio;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Ragdolls;

// What only some people can do.
public static partial class PersonTemplate
{
    private static void AddSuperPowers(Humanoid person)
    {
        person.SuperHuman = true;
        person._knockoutBlocked = true;
        person._deactivated = true;
        person._hits = [Dash(person)];
    }

    private static SupermanStrikeAttack Dash(Humanoid person)
    {
        var dash = new SupermanStrikeAttack
        {
            Name = "Dash",
            _preStrikeAction = CharacterAction.Of(FightClips.DashWindUp, speed: 1.3f),
            _strikeAction = CharacterAction.Of(FightClips.DashBlow, speed: 1.2f, fadeSeconds: 0.04f),
            _strikeMask = Flesh | LayerMask.Of(Layers.PhysicalObject, Layers.Wall),
            _strikeDistance = 9f,
            _strikeDuration = 0.3f,
            _strikeOffset = Vector3.Up * 1.5f,
            _strikeForceScale = new Vector2(9f, 13f),
        };
        SoundSource rush = person.SceneObject.AddChild("DashAudio").Add(new SoundSource { Clip = BodySounds.Whooshes[0], Pitch = 0.7f });
        dash._startHit.Wire(rush, static rush => rush.Play());
        return dash;
    }

    private static void AddRope(Humanoid person)
    {
        SceneObject rope = person.SceneObject.AddChild("Rope");
        RopeSwingTest swing = person.SceneObject.Add(new RopeSwingTest
        {
            Humanoid = person,
            RagdollAnimator = person.RagdollAnimator,
            BodyAnimator = person._animator,
            RopeAttacher = rope.Add(new RagdollMagnet { IsEnabled = false, Rig = person.RagdollAnimator, Length = 2f, ReelSpeed = 9f }),
            LineRend = rope.Add(new LineVisual { IsEnabled = false, Width = 0.03f, StartColor = Palette.Sand, EndColor = Palette.Sand }),
            LeftHandToRightHandPushPower = 0.6f,
            CatchLayer = LayerMask.Of(Layers.Default, Layers.Floor, Layers.Wall),
        });
        SoundSource whip = person.SceneObject.AddChild("RopeAudio").Add(new SoundSource { Clip = BodySounds.Whooshes[1], Pitch = 1.5f });
        swing._attached.Wire(whip, static whip => whip.Play());
    }
}

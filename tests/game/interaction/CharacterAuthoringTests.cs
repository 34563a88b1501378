/*
 * Checks two authoring steps for characters: posing a hand from its fingers, and moving a skin
 * from a separate model onto the character's own rig. Bones are built in code, so the expected
 * angles and bone slots are known.
 */
namespace Tarnwick.Gameplay.Tests;

using Core.Systems.InteractableSystem;
using Game.HandPosing;
using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Rendering;
using Finger = Game.HandPosing.Finger;
using Hand = Game.HandPosing.Hand;

public sealed class CharacterAuthoringTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void AHandsShapeIsBlendedSavedAndPutBack()
    {
        var knuckle = new SceneObject("Knuckle");
        Transform tip = knuckle.AddChild("Tip").Transform;
        Finger finger = knuckle.Add<Finger>();
        finger.FindBones();
        finger.SaveRelax();
        // Relaxed is saved at 0 degrees and bent at 80, so the bend of 0.5 below means 40 degrees
        // at the tip. The tilt of 20 turns only the knuckle, which is why the two bones must end
        // 20 degrees apart.
        knuckle.Transform.LocalRotation = tip.LocalRotation = Quaternion.FromAngles(80f, 0f, 0f);
        finger.SaveBend();

        var shape = new Hand.PosableFinger { _finger = finger, _bend = 0.5f, _tilt = 20f };
        Hand hand = knuckle.Add(new Hand { _fingers = [shape] });
        var pose = new HandPose();
        shape.ApplyPose();
        knuckle.Add(new HandPoseSaver { _hand = hand, _pose = pose }).SavePose();
        // Clears the pose from the bones, so only what was saved in `pose` can bring it back.
        hand.Relax();
        Assert.InRange(Maths.Angle(tip.LocalRotation, Quaternion.Identity), 0f, 0.1f);

        knuckle.Add(new HandPoser { _hand = hand, _handPose = pose }).ApplyPose();
        Assert.InRange(Maths.Angle(tip.LocalRotation, Quaternion.FromAngles(40f, 0f, 0f)), 0f, 0.1f);
        Assert.InRange(Maths.Angle(knuckle.Transform.LocalRotation, tip.LocalRotation), 19.9f, 20.1f);
    }

    [Fact]
    public void ATransplantedSkinKeepsItsBonesInOrderWhenOneIsMissing()
    {
        var character = new SceneObject("Character");
        RigAnimator animator = Mannequin.Plain.AddTo(character);
        SceneObject model = character.AddChild("Model");
        Transform[] bones = PersonSkeleton.Build(model);
        SkinnedVisual skin = Mannequin.Plain.Body.AddTo(model.AddChild("Skin"), bones);
        int head = Array.FindIndex(skin.Bones, bone => bone!.Name == "head");
        // Leaves one bone with a name the rig does not have. Its slot must still hold a living
        // bone and the head must keep its index, because skin weights refer to bones by index.
        bones[2].SceneObject.Name = "tail";

        model.Add<CharacterFullBodySkinApplyer>().ApplySkin();

        Assert.False(model.IsAlive());
        Assert.Equal(Mannequin.MeshesName, skin.Transform.Parent!.Name);
        Assert.Same(animator.Bone(HumanBone.Head), skin.Bones[head]);
        Assert.All(skin.Bones, bone => Assert.True(bone.IsAlive()));
    }
}

/*
 * Checks the physical twin of an animated figure: swapping meshes between animated bones and their
 * twins, and joining the twins with driven joints. The constructor adds a plain mannequin, gives
 * its animator and root to the skeleton data and then creates the twins, so each test begins with
 * complete bone pairs.
 */
namespace Tarnwick.Gameplay.Tests;

using Tarnwick.Data.People;
using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public sealed class PhysicalSkeletonTests : IDisposable
{
    private readonly TestEngine _engine = TestEngine.Start();
    private readonly PhysicalSkeletonData _skeleton;

    public PhysicalSkeletonTests()
    {
        RigAnimator figure = Mannequin.Plain.AddTo(new SceneObject("Model"));
        _skeleton = new SceneObject("Physical").Add(new PhysicalSkeletonData { _animator = figure, _modelRoot = figure.Transform });
        _skeleton.CreatePhysicalSkeletonByAnimatorBones();
    }

    public void Dispose() => _engine.Dispose();

    [Fact]
    public void AMeshBoundToTheTwinsAndBackHasItsOwnBonesAgain()
    {
        SkinnedVisual mesh = _skeleton._modelRoot.GetInChildren<SkinnedVisual>()!;
        // A copy of the list, since binding rewrites the mesh's bones.
        Transform?[] own = [.. mesh.Bones];
        // Collects the meshes that the two binding calls below work on, so it comes first.
        _skeleton.FindAllSkinnedMeshes();

        _skeleton.BindMeshesToPhysicalBones();
        Assert.Equal(_skeleton.BonesPairs.Count, mesh.Bones.Count(bone => bone!.IsWithin(_skeleton.Transform)));

        _skeleton.BindMeshesToAnimatorBones();
        Assert.Equal(own, mesh.Bones);
    }

    [Fact]
    public void MusclesHangOnTheNearestBodyAndTakeTheirGroupsShareOfASetup()
    {
        PhysicalBonesBlender blender = _skeleton.SceneObject.Add(new PhysicalBonesBlender
        {
            _allowedBones = [HumanBone.Hips, HumanBone.Head, HumanBone.UpperChest],
            _parametersSetups = [new() { _setupName = "Usual" }],
            _muscleGroups =
            [
                new()
                {
                    BonesInGroup = [HumanBone.Head],
                    MuscleParameretsMultipliers = { _linearSSpringMultiplier = 2f, _linearSDumperMultiplier = 0.5f },
                },
            ],
        });
        blender.CreatePhysicalMuscules();
        // Repeated on purpose: the head must still have a single joint.
        blender.CreatePhysicalMuscules();
        blender.BindBonesWithMuscleGroups();
        blender.ApplySetupParametersToPjysicalMusclesBySetupName("Usual");

        AxisJoint neck = Assert.Single(_skeleton.PairOf(HumanBone.Head)!.PhysicalTransform.GetAll<AxisJoint>());
        // Of the three allowed bones the chest is the nearest above the head, so the joint goes
        // there and skips the bones between.
        Assert.Same(_skeleton.PairOf(HumanBone.UpperChest)!.PhysicalTransform, neck.ConnectedBody!.Transform);
        // The head group's factors of 2 and 0.5 are already in these values: 600 and 15 stand for
        // 300 and 30 in the setup.
        Assert.Equal(new AxisDrive(600f, 15f, 1e8f), neck.SlerpDrive);
        // Setup names are matched with regard to case, and an unknown one throws.
        Assert.Throws<ArgumentException>(() => blender.ApplySetupParametersToPjysicalMusclesBySetupName("usual"));
    }
}

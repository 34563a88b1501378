using Tarnwick.Engine.Animation;
using Tarnwick.Engine.Physics;

/// <summary>Poses whoever rides an older bike. It finds their bones, and the bike's, by name.</summary>
public sealed class BikeCharacter : RiderPoser, IDisposable
{
    /// <summary>Before the hands and feet are pinned, as they must reach from where the lean leaves them.</summary>
    private const int IkOrder = 0;

    private RigAnimator? _rider;

    public Game.InteractiveSystem.Bike Bike { get; internal set; } = null!;
    public bool IsAnimating => Bike.CurrentDriver is not null;

    protected override Body BikeBody => Bike.Rigidbody;

    public override void Init()
    {
        SkeletonData skeleton = DriverData.SkeletonData!;
        foreach (BikeCharacterBone bone in AllBones)
            bone.IkTargetBone = skeleton.Find(bone.Name)!;

        for (int index = 0; index < Legs.Length; index++)
            Legs[index].FootTransform = skeleton.Find(index == 0 ? "foot_l" : "foot_r")!;

        base.Init();
        Bike.DriverSatDawn += OnDriverSatDown;
        Bike.DriverOut += OnDriverOut;
    }

    public void Dispose()
    {
        Bike?.DriverSatDawn -= OnDriverSatDown;
        Bike?.DriverOut -= OnDriverOut;
    }

    public void Update()
    {
        if (!IsAnimating)
            return;

        LegsUpdate();
        ShiftBones();
    }

    private void OnDriverSatDown(IDriver driver)
    {
        _rider = Bike.DriverCharacterAnimation?.Animator;
        if (_rider is null)
            return;

        foreach (BikeCharacterBone bone in AllBones)
        {
            bone.AnimatorBone = _rider.Transform.Tree().FirstOrDefault(node => node.Name == bone.Name);
            if (bone.AnimatorBone is null)
                Log.Error($"Bike character bone with name: {bone.Name} is not found, therefore is not binded.");
        }

        _rider.Ik.AddStep(TurnSeatedBones, IkOrder);
    }

    private void OnDriverOut(IDriver driver)
    {
        _rider?.Ik.RemoveStep(TurnSeatedBones);
        _rider = null;
        SitUp();
    }

    // The seated pose is laid on anew after every frame's updates, and would undo a turn that was made any sooner.
    private void TurnSeatedBones(IkPass pass) => TurnBones();
}

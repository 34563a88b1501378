using Tarnwick.Engine.Animation;

/// <summary>Muscles that take the same share of a <see cref="ParametersSetup"/>.</summary>
public sealed class PhysicalMuscleGroup
{
    public HumanBone[] BonesInGroup { get; set; } = [];

    public MuscleParametersMultipliers MuscleParameretsMultipliers { get; set; } = new();

    public List<PhysicalMuscle> PhysicalMuscles { get; set; } = [];
}

/// <summary>A factor for each value of a <see cref="ParametersSetup"/>.</summary>
public sealed class MuscleParametersMultipliers
{
    [Authored] internal float _linearSSpringMultiplier = 1f;
    [Authored] internal float _linearSDumperMultiplier = 1f;
    [Authored] internal float _linearMaxSForceMultiplier = 1f;
    [Authored] internal float _massScaleMultiplier = 1f;
    [Authored] internal float _rigidbodyMassMultiplier = 1f;
}

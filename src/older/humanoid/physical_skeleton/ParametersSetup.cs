/// <summary>A named set of values for all muscles, such as a stiff one or a limp one.</summary>
public sealed class ParametersSetup
{
    [Authored] internal string _setupName = "";
    [Authored] internal float _linearSSpring = 300f;
    [Authored] internal float _linearSDumper = 30f;
    [Authored] internal float _linearMaxSForce = 1e8f;
    [Authored] internal float _massScale = 10f;
    [Authored] internal float _rigidbodyMass = 10f;
}

namespace Tarnwick.Data.Sandbox;

using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;

/// <summary>The soft weld between two entities: a blob of glue, and a joint that gives a little and springs back.</summary>
internal static class Jel
{
    public static void Register()
    {
        Assets.ByPath.Register(InteractableObjectPhysicalConnector.JelPath, BuildBlob);
        Assets.ByPath.Register(InteractableObjectPhysicalConnector.JelParametersPath, BuildJoint);
    }

    private static SceneObject BuildBlob() => Shapes.Sphere(0.12f).Glass(Palette.Lime).AddTo(new SceneObject("Jel")).SceneObject;

    private static ConfigurableJointParameters BuildJoint() => new()
    {
        _xMotion = AxisFreedom.Locked,
        _yMotion = AxisFreedom.Locked,
        _zMotion = AxisFreedom.Locked,
        _angularXMotion = AxisFreedom.Free,
        _angularYMotion = AxisFreedom.Free,
        _angularZMotion = AxisFreedom.Free,
        _rotationDriveMode = RotationDriveKind.Slerp,
        _slerpDrive = new AxisDrive(Spring: 6000f, Damper: 200f),
    };
}

using Tarnwick.Toolkit.Graphs;

/// <summary>Writes the signed turn, in degrees, from one heading to another. It is in no graph.</summary>
public sealed class AngleSetYawDelta : GraphAction
{
    internal Variable<Vector3> _a = new();
    internal Variable<Vector3> _b = new();
    internal Variable<float> _angle = new();

    protected override void WhenStarted()
    {
        _angle.Value = VectorUtility.MakeYawAngle(_a.Value, _b.Value);
        End();
    }
}

/*
 * Turns a part to an angle worked out from a single input value. setValue scales and stores the
 * value, AngleFor converts it for each axis in use, and the result is written to transf, which
 * falls back to the component's own transform on enabling.
 */
namespace Corvane.AircraftPhysics;

/// <summary>A hinged part. The range of its value is spread over the range of angles of each axis that it turns about.</summary>
public sealed class RotateTransform : Component
{
    public bool isActive = true;
    public Transform? transf;
    public float value, valueFactor = 1f, valueOffSet, maxValue = 1f, minValue = -1f;

    public bool rotateX = true, clampX = true;
    public float factorX = 1f, offSetX, maxX = 45f, minX = -45f;

    public bool rotateY, clampY = true;
    public float factorY = 1f, offSetY, maxY = 45f, minY = -45f;

    public bool rotateZ, clampZ = true;
    public float factorZ = 1f, offSetZ, maxZ = 45f, minZ = -45f;

    public void setValue(float input)
    {
        if (!isActive)
            return;

        value = valueOffSet + valueFactor * input;
        // Until WhenEnabled fills in a missing transf there is nothing to turn, so only the value
        // is stored.
        if (transf is null)
            return;

        // Axes that are not in use keep the angle they have.
        Vector3 was = transf.LocalAngles;
        var angles = new Vector3(
            rotateX ? AngleFor(offSetX, factorX, minX, maxX, clampX) : was.X,
            rotateY ? AngleFor(offSetY, factorY, minY, maxY, clampY) : was.Y,
            rotateZ ? AngleFor(offSetZ, factorZ, minZ, maxZ, clampZ) : was.Z);
        // When maxValue equals minValue the division yields infinity or NaN, and an angle that is
        // still not finite must not reach the transform.
        if (angles.AllFinite)
            transf.LocalAngles = angles;
    }

    public void contextUpdateValue() => setValue(value);

    protected override void WhenEnabled()
    {
        transf ??= Transform;
        contextUpdateValue();
    }

    private float AngleFor(float offset, float factor, float min, float max, bool clamps)
    {
        // A value of 0 gives the bare offset, not the middle of the range. By default 0.5 gives
        // 0.5 x 90 / 2 = 22.5 degrees. The value itself is not limited, only the angle.
        float angle = offset + value * factor * (max - min) / (maxValue - minValue);
        return clamps ? Maths.Clamp(angle, min, max) : angle;
    }
}

/*
 * Turns a joint's settings and its bodies' pose into the rows that the rest of the solver iterates
 * on. AddRows is the entry. It first stores the joint axes and both lever arms, which Along and
 * About use to turn a direction in joint space into one for the pair of bodies, then appends
 * locks, drives and limits through AddLock, AddDrive and AddLimit. Prepare must have set _step,
 * _correctionRate and _velocity and zeroed _rowCount beforehand. Locks have to come first, because
 * _lockCount splits the row list in two.
 */
namespace Tarnwick.Engine.Physics;

using Jitter2.Dynamics;

// Turns the settings and the bodies' present pose into rows.
internal sealed partial class JointSolver
{
    private const float Radians = MathF.PI / 180f;

    /// <summary>An angular limit further away than this, plus the way the joint is about to turn, gets no row.</summary>
    private const float LimitLookAhead = 0.6f;

    /// <summary>
    /// In radians. Keeps Narrowness finite when a soft limit is zero: it then yields 1 / 0.0087,
    /// about 115.
    /// </summary>
    private const float NarrowestCone = 0.5f * Radians;

    /// <summary>
    /// The joint's axes in world space, carried by the connected body. Along and About read them,
    /// so AddRows sets them before adding a row.
    /// </summary>
    private Quaternion _axes;

    private void AddRows(in RigidBodyData own, in RigidBodyData connected)
    {
        Quaternion ownAxes = (Quaternion)own.Orientation * OwnFrame.Rotation;
        _axes = (Quaternion)connected.Orientation * ConnectedFrame.Rotation;
        _ownArm = Vector3.Transform(OwnFrame.Position, own.Orientation);
        _connectedArm = Vector3.Transform(ConnectedFrame.Position, connected.Orientation);

        // Runs from the connected anchor to the own one, so a positive offset means that the own
        // body is too far along that axis.
        Vector3 gap = (Vector3)own.Position - (Vector3)connected.Position + _ownArm - _connectedArm;
        var offset = Vector3.Transform(gap, Quaternion.Conjugate(_axes));
        Quaternion turn = Quaternion.Conjugate(_axes) * ownAxes;

        // A slider's rail belongs to the connected body, which is therefore pushed where the slider now is.
        if (Settings.MoveX != Settings.MoveY || Settings.MoveX != Settings.MoveZ)
            _connectedArm += gap;

        // Without an offset the locks still stop relative motion but take back no error. Drives
        // and the reach limit get the true offset either way.
        AddLinearLocks(IsClosedByMoving ? Vector3.Zero : offset);
        // A quaternion and its negative are the same turn. With W at or above zero, a LockTurn row
        // never points against its axis.
        AddAngularLocks(turn.W < 0f ? -turn : turn);
        // Rows added from here on count as drives and limits. Prepare checks this against
        // Settings.LockCount, so each locked axis must have added exactly one row.
        _lockCount = _rowCount;

        // Limits come last, so that they have the last word over the drives.
        AddLinearDrives(offset);
        AddSlerpDrive(turn);
        AddReachLimit(offset);
        if (Settings.CanTurn)
        {
            var angles = new SwingTwist(turn);
            AddAxisDrives(angles);
            AddTwistLimits(angles);
            AddSwingLimit(angles);
        }
    }

    /// <summary>
    /// The row's speed is that of the own anchor relative to the connected one. Pass a unit vector:
    /// WarmStart projects the last impulse on it without dividing by its length.
    /// </summary>
    private PairVector Along(Vector3 jointDirection)
    {
        var world = Vector3.Transform(jointDirection, _axes);
        return new PairVector(new(world, Vector3.Cross(_ownArm, world)), new(-world, Vector3.Cross(world, _connectedArm)));
    }

    /// <summary>
    /// Leaves the linear parts zero, by which WarmStart knows to start a lock from the angular
    /// impulse instead of the linear one.
    /// </summary>
    private PairVector About(Vector3 jointAxis)
    {
        var world = Vector3.Transform(jointAxis, _axes);
        return new PairVector(new(Vector3.Zero, world), new(Vector3.Zero, -world));
    }

    private void AddLinearLocks(Vector3 offset)
    {
        if (Settings.MoveX == AxisFreedom.Locked)
            AddLock(Along(Vector3.UnitX), offset.X);

        if (Settings.MoveY == AxisFreedom.Locked)
            AddLock(Along(Vector3.UnitY), offset.Y);

        if (Settings.MoveZ == AxisFreedom.Locked)
            AddLock(Along(Vector3.UnitZ), offset.Z);
    }

    private void AddAngularLocks(Quaternion turn)
    {
        bool x = Settings.TurnX == AxisFreedom.Locked;
        bool y = Settings.TurnY == AxisFreedom.Locked;
        bool z = Settings.TurnZ == AxisFreedom.Locked;
        if (!x && y != z)
        {
            // A universal joint: the twist axis stays square to the one axis about which it may swing.
            var twistAxis = Vector3.Transform(Vector3.UnitX, turn);
            // With Y locked the joint swings about Z, and the other way round. The cross product
            // below is the rate at which the dot product changes as the own body turns.
            Vector3 swingAxis = y ? Vector3.UnitZ : Vector3.UnitY;
            AddLock(About(Vector3.Cross(twistAxis, swingAxis)), Vector3.Dot(twistAxis, swingAxis));
            return;
        }

        if (x)
            LockTurn(turn, Vector3.UnitX);

        if (y)
            LockTurn(turn, Vector3.UnitY);

        if (z)
            LockTurn(turn, Vector3.UnitZ);
    }

    /// <summary>Holds one component of the quaternion at zero, which stays well behaved through whole turns about the others.</summary>
    private void LockTurn(Quaternion turn, Vector3 axis)
    {
        var vector = new Vector3(turn.X, turn.Y, turn.Z);
        // The direction is the exact rate of twice the component. Doubling makes the error close
        // to the angle: a turn of 0.1 radians gives 0.09996.
        AddLock(About(axis * turn.W + Vector3.Cross(vector, axis)), 2f * Vector3.Dot(vector, axis));
    }

    private void AddLinearDrives(Vector3 offset)
    {
        Vector3 error = offset - Settings.TargetPosition;
        if (Settings.DriveX.IsActive && Settings.MoveX != AxisFreedom.Locked)
            AddDrive(RowSlot.DriveX, Along(Vector3.UnitX), error.X, Settings.TargetVelocity.X, Settings.DriveX);

        if (Settings.DriveY.IsActive && Settings.MoveY != AxisFreedom.Locked)
            AddDrive(RowSlot.DriveY, Along(Vector3.UnitY), error.Y, Settings.TargetVelocity.Y, Settings.DriveY);

        if (Settings.DriveZ.IsActive && Settings.MoveZ != AxisFreedom.Locked)
            AddDrive(RowSlot.DriveZ, Along(Vector3.UnitZ), error.Z, Settings.TargetVelocity.Z, Settings.DriveZ);
    }

    private void AddReachLimit(Vector3 offset)
    {
        // Axes that are not limited count as zero, so one limited axis gives a stop on both sides,
        // two a cylinder and three a sphere.
        var limited = new Vector3(
            Settings.MoveX == AxisFreedom.Limited ? offset.X : 0f,
            Settings.MoveY == AxisFreedom.Limited ? offset.Y : 0f,
            Settings.MoveZ == AxisFreedom.Limited ? offset.Z : 0f);
        float distance = limited.Length();
        AxisLimit reach = Settings.Reach;
        // At the centre there is no direction to push in. The minus points the row inwards, the
        // way that gains room: a reach of 2 at distance 2.5 has room -0.5.
        if (distance > 1e-6f)
            AddLimit(RowSlot.Reach, Along(limited / -distance), reach.Value - distance, reach.Bounciness, Settings.ReachSpring);
    }

    /// <summary>Works in the own body's axes, where a thin limb's light twist and heavy swing fall on separate rows.</summary>
    private void AddSlerpDrive(Quaternion turn)
    {
        ref readonly AxisDrive drive = ref Settings.SlerpDrive;
        if (!drive.IsActive)
            return;

        // The turn from target to present pose, in the own body's axes, to match the rows below.
        Vector3 error = RotationVector(Quaternion.Conjugate(Settings.TargetRotation) * turn);
        Vector3 spin = Settings.TargetSpin;
        if (Settings.TurnX != AxisFreedom.Locked)
            AddDrive(RowSlot.TurnX, About(Vector3.Transform(Vector3.UnitX, turn)), error.X, spin.X, drive);

        if (Settings.TurnY != AxisFreedom.Locked)
            AddDrive(RowSlot.TurnY, About(Vector3.Transform(Vector3.UnitY, turn)), error.Y, spin.Y, drive);

        if (Settings.TurnZ != AxisFreedom.Locked)
            AddDrive(RowSlot.TurnZ, About(Vector3.Transform(Vector3.UnitZ, turn)), error.Z, spin.Z, drive);
    }

    private void AddAxisDrives(in SwingTwist angles)
    {
        if (!Settings.TwistDrive.IsActive && !Settings.SwingDrive.IsActive)
            return;

        var target = new SwingTwist(Settings.TargetRotation);
        Vector3 spin = Settings.TargetSpin;
        if (Settings.TwistDrive.IsActive && Settings.TurnX != AxisFreedom.Locked)
        {
            // Between limits the short way round may be barred.
            float error = angles.Twist - target.Twist;
            // A free axis at 170 degrees with its target at -170 has its error of 340 wrapped to
            // -20; a limited one keeps 340.
            error = Settings.TurnX == AxisFreedom.Free ? MathF.IEEERemainder(error, MathF.Tau) : error;
            AddDrive(RowSlot.TurnX, About(angles.TwistGradient), error, spin.X, Settings.TwistDrive);
        }

        if (!Settings.SwingDrive.IsActive)
            return;

        Vector3 swingError = angles.Swing - target.Swing;
        if (Settings.TurnY != AxisFreedom.Locked)
            AddSwingDrive(RowSlot.TurnY, angles.SwingGradient(Vector3.UnitY), swingError.Y, spin.Y, Settings.TurnY);

        if (Settings.TurnZ != AxisFreedom.Locked)
            AddSwingDrive(RowSlot.TurnZ, angles.SwingGradient(Vector3.UnitZ), swingError.Z, spin.Z, Settings.TurnZ);
    }

    private void AddSwingDrive(RowSlot slot, Vector3 axis, float error, float spin, AxisFreedom freedom) =>
        AddDrive(slot, About(axis), freedom == AxisFreedom.Free ? MathF.IEEERemainder(error, MathF.Tau) : error, spin, Settings.SwingDrive);

    private void AddTwistLimits(in SwingTwist angles)
    {
        if (Settings.TurnX != AxisFreedom.Limited)
            return;

        // Measured from the middle of the range, so that a joint forced past a stop returns by the nearer side.
        float middle = (Settings.TwistMin.Value + Settings.TwistMax.Value) * 0.5f * Radians;
        // The absolute value lets the two limits come in either order.
        float halfRange = MathF.Abs(Settings.TwistMax.Value - Settings.TwistMin.Value) * 0.5f * Radians;
        float twist = angles.Twist - middle;
        // With limits of -20 and 60 degrees the middle is 20. A twist of -170 lies at -190 from
        // it, which wraps to 170, so the upper stop is the one that pushes back.
        twist -= MathF.Tau * MathF.Round(twist / MathF.Tau);

        Vector3 axis = angles.TwistGradient;
        AddAngularLimit(RowSlot.TwistMin, axis, halfRange + twist, Settings.TwistMin.Bounciness, Settings.TwistSpring);
        AddAngularLimit(RowSlot.TwistMax, -axis, halfRange - twist, Settings.TwistMax.Bounciness, Settings.TwistSpring);
    }

    /// <summary>An elliptical cone; an axis that is not limited stretches it without end.</summary>
    private void AddSwingLimit(in SwingTwist angles)
    {
        var narrowness = new Vector3(0f, Narrowness(Settings.TurnY, Settings.SwingY), Narrowness(Settings.TurnZ, Settings.SwingZ));
        // A length of 1 is the edge of the cone. With limits of 30 and 60 degrees, a swing of 18
        // and 48 gives 0.6 and 0.8, which is on the edge though neither limit is reached alone.
        Vector3 onUnitCircle = angles.Swing * narrowness;
        float extent = onUnitCircle.Length();
        // Near the centre, or with no swing axis limited, there is no outward direction and the
        // division below would fail.
        if (extent < 1e-4f)
            return;

        // The gradient of extent, so its length is how much extent grows per radian of swing.
        Vector3 outward = onUnitCircle * narrowness / extent;
        float steepness = outward.Length();
        float bounciness = MathF.Abs(outward.Y) > MathF.Abs(outward.Z) ? Settings.SwingY.Bounciness : Settings.SwingZ.Bounciness;
        Vector3 inward = angles.SwingGradient(outward / -steepness);
        // Dividing by the steepness turns the rest of the extent back into an angle: at 24 degrees
        // of a lone 30 degree limit, 0.2 becomes 6 degrees.
        AddAngularLimit(RowSlot.Swing, inward, (1f - extent) / steepness, bounciness, Settings.SwingSpring);
    }

    private void AddAngularLimit(RowSlot slot, Vector3 axis, float room, float bounciness, LimitSpring spring)
    {
        PairVector direction = About(axis);
        // Room of 1 radian closing at 30 per second over a step of 1/60 leaves 0.5, so the row is
        // added. A limit skipped here also starts from no impulse when it returns.
        if (room + direction.Dot(_velocity) * _step < LimitLookAhead)
            AddLimit(slot, direction, room, bounciness, spring);
    }

    private static float Narrowness(AxisFreedom freedom, AxisLimit limit) =>
        freedom == AxisFreedom.Limited ? 1f / MathF.Max(limit.Value * Radians, NarrowestCone) : 0f;

    /// <summary>
    /// Axis times angle, the short way round: 240 degrees has W = -0.5 and comes out as 120 about
    /// the opposite axis. For tiny turns sine and angle agree, and doubling avoids dividing zero by
    /// zero.
    /// </summary>
    private static Vector3 RotationVector(Quaternion rotation)
    {
        Vector3 vector = new Vector3(rotation.X, rotation.Y, rotation.Z) * (rotation.W < 0f ? -1f : 1f);
        float halfSin = vector.Length();
        return halfSin < 1e-4f ? vector * 2f : vector * (2f * MathF.Atan2(halfSin, MathF.Abs(rotation.W)) / halfSin);
    }
}

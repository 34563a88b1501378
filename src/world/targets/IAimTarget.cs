/// <summary>Something that can be aimed at: it says where to aim, and what it is.</summary>
public interface IAimTarget
{
    AimTargetPosition MakePosition(AimTargetMakePositionArgs args);

    AimTargetPosition MakePosition() => MakePosition(AimTargetMakePositionArgs.MakeDefault());

    /// <summary>
    /// Where the target will be when a pursuer of this speed gets there. A <paramref name="maxDuration"/> of 0 is no cap.
    /// </summary>
    AimTargetPosition MakePositionWithProportionalPrediction(Vector3 from, float speed, float maxDuration)
    {
        float seconds = speed > float.Epsilon ? Vector3.Distance(MakePosition().Position, from) / speed : maxDuration;
        if (maxDuration > float.Epsilon)
            seconds = MathF.Min(seconds, maxDuration);
        return MakePosition(AimTargetMakePositionArgs.MakeDefault().WithPrediction(seconds));
    }

    AimTargetStatus MakeStatus(AimTargetMakeStatusArgs args);

    AimTargetStatus MakeStatus() => MakeStatus(AimTargetMakeStatusArgs.MakeDefault());
}

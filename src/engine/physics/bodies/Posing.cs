namespace Tarnwick.Engine.Physics;

using System.Runtime.InteropServices;

/// <summary>
/// Writes simulated poses to transforms. Moving a body's transform drags the bodies below it along; those that the simulation
/// moves in their own right then ask to be shown again.
/// </summary>
internal static class Posing
{
    private static readonly List<Body> Waiting = [];
    private static readonly List<Body> Interpolated = [];
    private static bool _isShowingBlend;

    public static bool IsUnderWay { get; private set; }

    /// <summary>Whether the writing only changes the picture, as opposed to ending a step.</summary>
    public static bool IsBetweenSteps { get; private set; }

    public static void Show(Body body)
    {
        if (!body.IsWaitingToBeShown)
            Waiting.Add(body);

        body.IsWaitingToBeShown = true;
    }

    public static void Interpolate(Body body)
    {
        if (!body.IsListedForInterpolation)
            Interpolated.Add(body);

        body.IsListedForInterpolation = true;
    }

    public static void ShowStep() => ShowWaiting(1f, isBetweenSteps: false);

    /// <summary>Shows the bodies that interpolate <paramref name="blend"/> of the way through their last step.</summary>
    public static void ShowBetweenSteps(float blend)
    {
        if (Interpolated.Count == 0)
            return;

        Simulation.Flush();
        int kept = 0;
        foreach (Body body in Prefetch.Ahead<Body>(CollectionsMarshal.AsSpan(Interpolated), Body.Footprint))
        {
            if (body.Solid is not null && body.NeedsInterpolating())
                Show(body);

            body.IsListedForInterpolation = body is { Solid: not null, Interpolates: true };
            if (body.IsListedForInterpolation)
                Interpolated[kept++] = body;
        }

        Interpolated.RemoveRange(kept, Interpolated.Count - kept);
        ShowWaiting(blend, isBetweenSteps: true);
        _isShowingBlend = blend < 1f;
    }

    /// <summary>Puts the true poses back, for the code that runs in a step.</summary>
    public static void EndBlend()
    {
        if (_isShowingBlend)
            ShowBetweenSteps(1f);
    }

    public static void Reset()
    {
        Waiting.Clear();
        Interpolated.Clear();
        IsUnderWay = false;
        _isShowingBlend = false;
    }

    private static void ShowWaiting(float blend, bool isBetweenSteps)
    {
        (IsUnderWay, IsBetweenSteps) = (true, isBetweenSteps);
        for (int index = 0; index < Waiting.Count; index++)
            ShowFromTheTop(Waiting[index], blend);

        Waiting.Clear();
        IsUnderWay = false;
    }

    private static void ShowFromTheTop(Body body, float blend)
    {
        if (!body.IsWaitingToBeShown)
            return;

        if (body.Parent is { } parent)
            ShowFromTheTop(parent, blend);

        body.IsWaitingToBeShown = false;
        body.Show(blend);
    }
}

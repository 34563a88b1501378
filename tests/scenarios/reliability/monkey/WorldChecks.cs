/*
 * Fails the run when the world is in a state that a player would find impossible. CheckAll goes
 * through three checks in order: numbers first, then sleepers without support, then living people
 * in or under the scenery. The last two let the game run on before they judge, so the world has
 * moved when they return. Scenery here means a collider without a body, and triggers never count.
 */
namespace Tarnwick.Scenarios.Reliability;

using System.Diagnostics.CodeAnalysis;
using Tarnwick.Data.Entities;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

/// <summary>Looks for things where they cannot be: nowhere, asleep in the air, or alive inside the scenery.</summary>
internal sealed class WorldChecks(PlayedGame game, Generation generation)
{
    private const float Touch = 0.05f;
    private const float SecondsToGetOut = 5f;
    private const float SkyHeight = 1000f;

    /// <summary>Freeze slows time to a crawl, and does not quite stop it.</summary>
    public static bool IsTimeFrozen => Clock.Scale <= CodeBase.Infrastructure.Services.TimeService.PauseScale;

    /// <summary>
    /// The line finds walls between the two points, and the sphere finds scenery within half a
    /// metre of the spot. Bodies do not block it.
    /// </summary>
    public static bool IsClearOfScenery(Vector3 from, Vector3 spot) =>
        !Cast.Line(from, spot, out _, GameLayers.Scenery, Triggers.Ignore) && !SolidsAt(spot, 0.5f).Any(IsScenery);

    public static void CheckThatThereIsRoomAt(Vector3 hips, Component newcomer)
    {
        // The newcomer's own colliders lie at its hips too, so whatever is within its transform is
        // skipped.
        if (SolidsAt(hips, Touch).FirstOrDefault(solid => !solid.Transform.IsWithin(newcomer.Transform)) is { } other)
            Assert.Fail($"The new body is inside {other.SceneObject.Path}.");
    }

    public void CheckAll()
    {
        // This comes first because the other checks cast from these positions, which tell nothing
        // once they are not finite.
        CheckThatAllIsFinite();
        CheckThatNothingHangs();
        CheckThatNobodyIsBuried();
    }

    private static void CheckThatAllIsFinite()
    {
        foreach (Body body in Scene.FindAll<Body>())
            Assert.True(IsFinite(body.Position) && IsFinite(body.Velocity), $"{body.SceneObject.Path} has left the numbers.");

        Assert.True(Camera.Main is not { } camera || IsFinite(camera.Transform.Position), "The camera has left the numbers.");
    }

    /// <summary>
    /// One sum is enough, because a NaN or an infinity in any part carries through to it.
    /// </summary>
    private static bool IsFinite(Vector3 vector) => float.IsFinite(vector.X + vector.Y + vector.Z);

    private static bool IsScenery(Collider solid) => solid.Body is null;

    /// <summary>
    /// Kinematic bodies and those without gravity may rightly rest in the air, so they are not
    /// suspects. They can hold up others.
    /// </summary>
    private static bool IsAsleep([NotNullWhen(true)] Body? body) =>
        body is { IsSleeping: true, IsKinematic: false, UsesGravity: true, DetectsCollisions: true };

    private static Collider[] SolidsAt(Vector3 point, float radius) =>
        Overlap.Sphere(point, radius, PhysicsWorld.DefaultMask, Triggers.Ignore);

    /// <summary>Sleepers that touch nothing, or only each other.</summary>
    private static List<Body> UnsupportedSleepers()
    {
        var touched = Scene.FindAll<Collider>().Where(solid => !solid.IsTrigger && IsAsleep(solid.Body))
            .GroupBy(solid => solid.Body!).ToDictionary(solids => solids.Key, solids => solids.SelectMany(BodiesBeside).ToList());
        // Each round removes the sleepers that touch scenery or a body not in the list. With crate
        // A on the ground and B on A, A goes in the first round and B in the second. Two that
        // touch only each other stay.
        while (touched.Keys.Where(body => touched[body].Exists(other => other is null || !touched.ContainsKey(other))).ToList()
            is { Count: > 0 } supported)
        {
            supported.ForEach(body => touched.Remove(body));
        }

        return [.. touched.Keys];

        static IEnumerable<Body?> BodiesBeside(Collider solid) => Overlap
            .Box(solid.Bounds.Center, solid.Bounds.Size / 2f + new Vector3(Touch), Quaternion.Identity, LayerMask.All, Triggers.Ignore)
            .Select(other => other.Body);
    }

    /// <summary>What stops a person from being where they are, if anything does.</summary>
    private static string? TombAt(Vector3 hips)
    {
        if (Array.Find(SolidsAt(hips, Touch), IsScenery) is { } solid)
            return $"inside {solid.SceneObject.Path}";

        bool HasScenery(Vector3 from, float depth) =>
            Cast.RayAll(from, Vector3.Down, depth, GameLayers.Scenery, Triggers.Ignore).Any(hit => IsScenery(hit.Collider));
        // Below the ground there is nothing underfoot, yet a ray from high above still meets
        // scenery. Where the whole column is empty there is no ground to be under, and the answer
        // is null.
        return !HasScenery(hips, 10f * SkyHeight) && HasScenery(hips with { Y = SkyHeight }, 2f * SkyHeight) ? "under the ground" : null;
    }

    /// <summary>Joints and springs also hold things up. So the suspects are woken, and must not fall.</summary>
    private void CheckThatNothingHangs()
    {
        if (UnsupportedSleepers().ConvertAll(body => (Body: body, body.Position)) is not { Count: > 0 } suspects)
            return;

        // A body held by a joint stays put once awake, while one that hung falls about 0.4 metres
        // in 0.3 seconds, well over the 0.2 allowed.
        suspects.ForEach(suspect => suspect.Body.WakeUp());
        game.Run(0.3f);
        foreach ((Body body, Vector3 slept) in suspects.Where(suspect => suspect.Body.IsAlive()))
            Assert.True(slept.Y - body.Position.Y < 0.2f, $"{body.SceneObject.Path} hung asleep at {slept}.");
    }

    private void CheckThatNobodyIsBuried()
    {
        List<Component> buried = [.. generation.LivingPeople.Where(IsBuried)];
        // Waiting is counted in game time. At full speed the sixth look fails, and at half speed
        // the eleventh. Frozen time ends the wait without a verdict, since nobody could move out.
        for (float waited = 0f; buried.Count > 0 && !IsTimeFrozen; waited += Clock.Scale)
        {
            Vector3 hips = generation.MiddleOf(buried[0]);
            Assert.True(waited < SecondsToGetOut, $"{buried[0].SceneObject.Name} stays {TombAt(hips)}, at {hips}.");
            game.Run(1f);
            // Only those buried at the start are followed, on one shared clock. The dead and the
            // freed drop out, and anyone buried since is left to the next check.
            buried = [.. buried.Intersect(generation.LivingPeople).Where(IsBuried)];
        }

        bool IsBuried(Component person) => TombAt(generation.MiddleOf(person)) is not null;
    }
}

/*
 * Sets out the catalogue's props and checks that they stand still, break when they should and
 * clean up after themselves. One scenario spawns all of them in a grid and demolishes the
 * breakable ones; the other damages and drops a few under two different time steps. Both place
 * things around the same site, far enough apart to be judged one by one.
 */
namespace Tarnwick.Scenarios;

using CodeBase.Gameplay.Entities.Props;
using CodeBase.Infrastructure.Services;
using CodeBase.Infrastructure.Systems.ResourceSystem;
using Core.Systems.InteractableSystem;
using Tarnwick.Data.Props;
using Tarnwick.Engine.Physics;
using Tarnwick.Toolkit.Cameras;

public sealed class PropScenarios
{
    private static readonly Vector3 Site = new(0f, 0f, -30f);

    [Scenario("props")]
    public void EveryPropStandsWhereItIsPutAndTheBrokenOnesLeaveNothingBehind()
    {
        using var game = PlayedGame.StartIn();
        // Bodies that belong to the empty scene are counted first, as the final check compares
        // totals.
        int bodies = Scene.FindAll<Body>().Count;
        // Rows of seven, 1.75 apart, each row 2.2 nearer the onlooker. Prop 8 gets column 1 and
        // row 1, which is (-3.5, 0, 0) from the site.
        Vector3[] places = [.. PropsContent.All.Select((_, i) => Site + new Vector3(i % 7 * 1.75f - 5.25f, 0f, 2.2f - i / 7 * 2.2f))];
        InteractableObject[] props = [.. PropsContent.All.Zip(places, (prop, place) => game.Spawn(prop, place, yaw: 165f))];
        var view = new SceneObject("Onlooker");
        view.Transform.Position = Site + new Vector3(0f, 4.4f, -8.2f);
        view.Transform.LookAt(Site + Vector3.Back * 0.5f);
        view.Add(new VirtualCamera { Priority = 1000, FieldOfView = 50f });
        game.Run(2f);
        game.Picture("standing");
        Assert.All(props.Zip(places), put =>
            Assert.True(Vector3.Distance(put.First.Transform.Position, put.Second) < 0.2f, $"{put.First}"));

        DestructibleObject[] breakable = [.. props.OfType<DestructibleObject>()];
        Array.ForEach(breakable, prop => prop.Demolish(withExplode: false));
        game.Run(0.25f);
        game.Picture("breaking");
        game.Run(7f);
        // Each unbreakable prop still accounts for one body, while a broken one accounts for none,
        // so debris that outlives the seven seconds fails the count.
        Assert.Equal(bodies + props.Length - breakable.Length, Scene.FindAll<Body>().Count);
    }

    [Theory]
    [InlineData(0.02f)]
    [InlineData(1f / 30f)]
    public void ACrateBreaksOnceAtItsThirdHitOrAfterALongFallButNotAShortOne(float step)
    {
        using var game = PlayedGame.StartIn();
        // The step is set before anything is spawned, and both values must give the same results,
        // so breaking may not depend on the physics rate.
        game.Service<TimeService>().SetBaseStep(step);
        DestructibleObject Drop(ResourceEntity prop, float x, float height, float tilt = 0f)
        {
            DestructibleObject dropped = game.Spawn<DestructibleObject>(prop, Site + new Vector3(x, height, 0f));
            dropped.Transform.Rotation = Quaternion.FromAngles(tilt, 0f, tilt);
            return dropped;
        }

        DestructibleObject struck = Drop(Breakables.Crate, 0f, 0f);
        // The same crate and table must survive a drop from 4 and break from 8, which brackets the
        // limit between the two heights.
        DestructibleObject[] dropped = [Drop(Breakables.Crate, 5f, 4f), Drop(Breakables.Table, -5f, 4f)];
        DestructibleObject[] fallen =
            [Drop(Breakables.Crate, 10f, 8f), Drop(Breakables.Table, -10f, 8f), Drop(Breakables.Pallet, 20f, 8f, tilt: 20f)];
        (IDamageable side, int breaks) = (struck.GetInChildren<IDamageable>()!, 0);
        struck.OnDemolished += () => breaks++;

        // The count is noted after every hit. The third one breaks the crate, and the fourth, on a
        // crate already broken, must not raise the event again.
        int[] after = [.. Enumerable.Range(0, 4).Select(_ =>
        {
            side.TakeDamage(new Damage(1000f));
            return breaks;
        })];
        game.Run(2.5f);

        Assert.Equal([0, 0, 1, 1], after);
        Assert.DoesNotContain(dropped, prop => prop.IsDemolished);
        Assert.All(fallen, prop => Assert.True(prop.IsDemolished));
    }
}

/*
 * Builds whole sceneries in a fresh engine and probes them with rays, checking that the start is
 * usable, that the town's ground is solid and that the runway is clear. The probes use fixed
 * coordinates, so moving the landmarks means moving the test data too.
 */
namespace Tarnwick.Tests.Locations;

using Tarnwick.Data.Locations;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;

public class SceneryTests
{
    private static readonly Scenery[] All = [Scenery.Plane, Scenery.Town, Scenery.Airfield, Scenery.MenuBackdrop];

    /// <summary>
    /// Hands over names and not the sceneries themselves; the test finds its scenery again with
    /// `Single`, so names must be unique.
    /// </summary>
    public static TheoryData<string> Names => [.. All.Select(scenery => scenery.Name)];

    [Theory]
    [MemberData(nameof(Names))]
    public void TheStartIsOnTheFloorWithRoomAroundItAndDrawingIsCheap(string name)
    {
        using var engine = TestEngine.Start();
        Scenery scenery = All.Single(scenery => scenery.Name == name);

        SceneObject root = scenery.Build();

        // The ray starts 1 above the start, so a distance of 0.99 to 1.1 lets the floor lie at
        // most 0.1 below the start point.
        Vector3 chest = scenery.Start.Position + Vector3.UnitY;
        Assert.True(Cast.Ray(chest, -Vector3.UnitY, out RayHit ground, 2));
        Assert.Equal(Layers.Floor, ground.Collider.SceneObject.Layer);
        Assert.InRange(ground.Distance, 0.99f, 1.1f);
        // Looks around at chest height in 24 directions, 15 degrees apart, for anything nearer
        // than 3.
        for (int yaw = 0; yaw < 360; yaw += 15)
            Assert.False(Cast.Ray(chest, Quaternion.FromAngles(0, yaw, 0) * Vector3.UnitZ, out _, 3));

        // Counts material slots as the measure of drawing cost.
        Assert.InRange(root.GetAllInChildren<MeshVisual>().Sum(visual => visual.Materials.Length), 1, 119);
    }

    [Theory]
    [InlineData(0, -18)] // the square
    [InlineData(28, 0)] // a road
    [InlineData(128, 0)] // the quarter pipe
    [InlineData(47, 47)] // a tower's roof
    [InlineData(170, 20)] // the lawn
    [InlineData(330, 60)] // a hillside
    public void ACrateDroppedOnTheTownNeverFallsThrough(float x, float z)
    {
        using var engine = TestEngine.Start();
        Scenery.Town.Build();
        // From a height of 400 the ray reaches down to -1 and finds the topmost surface, so a roof
        // counts as ground.
        Assert.True(Cast.Ray(new Vector3(x, 400, z), -Vector3.UnitY, out RayHit ground, 401));
        var crate = new SceneObject("Crate");
        crate.Transform.Position = ground.Point + Vector3.UnitY * 5;
        crate.Add<BoxCollider>();
        crate.Add<Body>();

        engine.Run(4);

        // After a fall through the floor, this ray would find none within 1.5 below the crate. A
        // crate sunk part of the way fails on the distance instead.
        Assert.True(Cast.Ray(crate.Transform.Position, -Vector3.UnitY, out RayHit below, 1.5f, LayerMask.Of(Layers.Floor)));
        Assert.True(below.Distance > 0.45f);
    }

    [Fact]
    public void NothingStandsOnTheRunwayOrInTheClimbBeyondIt()
    {
        using var engine = TestEngine.Start();
        Scenery.Airfield.Build();

        for (int x = -18; x <= 18; x += 2)
        {
            Assert.False(Cast.Ray(new Vector3(x, 0.1f, -450), Vector3.UnitZ, out _, 1100));
            // Tilted up by 12 degrees, the ray climbs to about 416 over its length of 2000.
            Assert.False(Cast.Ray(new Vector3(x, 0.1f, 300), Quaternion.FromAngles(-12, 0, 0) * Vector3.UnitZ, out _, 2000));
        }
    }
}

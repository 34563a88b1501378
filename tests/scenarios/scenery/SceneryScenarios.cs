/*
 * Builds a scenery in a fresh engine and photographs it from its own card and start poses and from
 * a list of named sights. The location scenarios only pass a scenery and its sights to Visit,
 * which fails when a view has no visible mesh of that scenery. The impact scenario stands apart:
 * it fires at a row of targets on the plane and counts the marks. Its targets and its aim use the
 * same spacing and offset, so these have to change together.
 */
namespace Tarnwick.Scenarios.Locations;

using Tarnwick.Data.Effects;
using Tarnwick.Data.Explosives;
using Tarnwick.Data.Locations;
using Tarnwick.Data.Modelling;
using Tarnwick.Engine.Physics;
using Tarnwick.Engine.Rendering;
using Tarnwick.Toolkit.Impacts;
using static Tarnwick.Data.Modelling.Shapes;

public sealed class SceneryScenarios
{
    /// <summary>
    /// Raises the start pose in Visit and sets the camera's height in the town's street sight.
    /// </summary>
    private const float EyeHeight = 1.8f;

    [Scenario("scenery-plane")]
    public void Plane() => Visit(Scenery.Plane, ("target", V(20, 26, 50), V(0, 0, 25)), ("above", V(-60, 70, -50), V(0, 0, 55)));

    [Scenario("scenery-town")]
    public void Town() => Visit(Scenery.Town,
        ("street", V(-27, EyeHeight, -84), V(-30, 5, 0)),
        ("houses", V(-82, 3, -86), V(-110, 3, -56)),
        ("stunts", V(22, 5, -3), V(80, 3, -18)),
        ("above", V(-130, 130, -170), V(0, 0, -10)));

    [Scenario("scenery-airfield")]
    public void Airfield() => Visit(Scenery.Airfield,
        ("tower", V(-60, 12, -255), V(-95, 8, -295)),
        ("approach", V(0, 30, -520), V(-10, 0, -330)));

    [Scenario("scenery-menu")]
    public void Menu() => Visit(Scenery.MenuBackdrop);

    [Scenario("impacts")]
    public void EverySurfaceAnswersABullet()
    {
        using var engine = TestEngine.Start();
        Scenery.Plane.Build();
        Surface[] surfaces = [Surfaces.Stone, Surfaces.Earth, Surfaces.Wood, Surfaces.Metal, Surfaces.Glass, Surfaces.Flesh];
        Color[] colors = [Palette.Concrete, Palette.Soil, Palette.Wood, Palette.Steel, Palette.Window, Palette.Skin];
        // Boxes 1 wide at steps of 1.3 leave gaps of 0.3. The offset 3.25 is half of 5 * 1.3,
        // which centres the six on x = 0. The index pairs each surface with its colour, so both
        // arrays need the same order and length.
        Shape targets = Merge(surfaces.Select((surface, i) => Box(1, 2, 0.3f).At(i * 1.3f - 3.25f, 1, 0).Matte(colors[i]).Wall(surface)));
        var range = new SceneObject("Range");
        targets.AddTo(range);
        targets.AddCollidersTo(range);
        new SceneObject("Camera").Add<Camera>().Transform.Pose = Looking(V(1.5f, 1.9f, -5), V(0.3f, 1.3f, 0));

        EffectPool.PlayParticles(BlastEffects.Fiery, V(-8, 2, 13), Vector3.UnitY);
        ParticleEffects.Fire.Instantiate(V(4.8f, 0.3f, 1), Quaternion.Identity).Play();
        for (int volley = 0; volley < 4; volley++)
        {
            // The sideways scatter of 0.3 stays inside a box's half width of 0.5, so each bullet
            // meets its own target.
            for (int i = 0; i < surfaces.Length; i++)
                Strike(ImpactKind.Bullet, V(i * 1.3f - 3.25f + Chance.Range(-0.3f, 0.3f), Chance.Range(0.6f, 1.7f), -3), Vector3.UnitZ);

            Strike(ImpactKind.Blood, V(Chance.Range(2f, 3.5f), 1, Chance.Range(-1.5f, -0.5f)), -Vector3.UnitY);
            engine.Run(0.12f);
            engine.Picture($"volley-{volley}");
            // The extra wait grows from 0 to 0.45 seconds, so later pictures show older marks
            // beside fresh ones.
            engine.Run(0.15f * volley);
        }

        // Four volleys at six surfaces make 24. Blood is left out of the sum, so the check holds
        // only while blood adds no ImpactDecal and no bullet's decal has gone.
        Assert.Equal(4 * surfaces.Length, Scene.FindAll<ImpactDecal>().Count);
    }

    private static void Strike(ImpactKind kind, Vector3 from, Vector3 direction)
    {
        // A miss within 5 units fails here, before an impact is played on an empty hit.
        Assert.True(Cast.Ray(from, direction, out RayHit hit, 5));
        ImpactPlayer.Play(kind, hit);
    }

    private static Pose Looking(Vector3 from, Vector3 at) => new(from, Quaternion.Looking(at - from));

    private static void Visit(Scenery scenery, params (string Name, Vector3 From, Vector3 At)[] sights)
    {
        using var engine = TestEngine.Start();
        SceneObject root = scenery.Build();
        Camera camera = new SceneObject("Camera").Add<Camera>();
        Show("card", scenery.CardView);
        Show("start", scenery.Start with { Position = scenery.Start.Position + Vector3.UnitY * EyeHeight });
        foreach ((string name, Vector3 from, Vector3 at) in sights)
            Show(name, Looking(from, at));

        void Show(string name, Pose view)
        {
            camera.Transform.Pose = view;
            // Frames run between moving the camera and the check, so that visibility is read for
            // this view.
            engine.RunFrames();
            Assert.Contains(root.GetAllInChildren<MeshVisual>(), visual => visual.IsVisible);
            engine.Picture(name);
        }
    }
}

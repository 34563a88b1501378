/*
 * Builds a yard of exhibits under one root object, covering surfaces, skinned meshes, lines,
 * particles and lights. The constructor sets up the camera, sun and comet and then fills the yard,
 * so a new showroom is ready to draw. Callers aim the camera with Look, add their own meshes with
 * Put, and may turn the scene to night. The helpers share the static colours and the check
 * texture, and place their exhibits at fixed spots in front of the viewpoints that the scenarios
 * use.
 */
namespace Tarnwick.Scenarios.Showroom;

using Tarnwick.Engine.Rendering;
using static ShowroomShapes;

/// <summary>A yard with one of everything that the renderer can draw.</summary>
internal sealed class DrawingShowroom
{
    private static readonly Color Red = Color.Hex(0xE5483F);
    private static readonly Color Amber = Color.Hex(0xFFB52E);
    private static readonly Color Blue = Color.Hex(0x3D8BF2);
    private static readonly Color Grass = Color.Hex(0x86C65A);
    private static readonly Color Rubber = Color.Black.WithAlpha(0.6f);
    private static readonly Color Blood = Color.Hex(0xB3101C);

    /// <summary>
    /// Comparing the two half tests gives a two by two board: quarters where both are true or both
    /// false are white, the other two slightly darker.
    /// </summary>
    private static readonly Texture Checks =
        Texture.Generate(64, 64, uv => uv.X < 0.5f == uv.Y < 0.5f ? Color.White : Color.White.Shaded(0.9f));

    private readonly SceneObject _yard = new("Yard");

    public DrawingShowroom()
    {
        Camera = _yard.AddChild("Camera").Add(new Camera { FieldOfView = 50f });
        Sun = _yard.AddChild("Sun", default, Quaternion.FromAngles(48f, 50f, 0f)).Add(new Light());
        Comet = _yard.AddChild("Comet")
            .Add(new TrailVisual { Width = 0.3f, Taper = 0f, StartColor = Color.White, EndColor = Blue.WithAlpha(0f) });
        AddGround();
        AddMaterials();
        AddWorms();
        AddLines();
        AddParticles();
    }

    public Camera Camera { get; }

    public Light Sun { get; }

    public TrailVisual Comet { get; }

    /// <summary>
    /// The two points must differ, since their difference is the viewing direction.
    /// </summary>
    public void Look(Vector3 from, Vector3 at) => Camera.Transform.SetPose(from, Quaternion.Looking(at - from));

    /// <summary>
    /// Leaving out the scale means full size. The visual is returned so that the caller can go on
    /// to tint it, edit its mesh, add a material or change its layer.
    /// </summary>
    public MeshVisual Put(Mesh mesh, Vector3 position, Material material, Vector3? scale = null)
    {
        SceneObject thing = _yard.AddChild("Exhibit", position);
        thing.Transform.LocalScale = scale ?? Vector3.One;
        return thing.Add(new MeshVisual { Mesh = mesh, Material = material });
    }

    /// <summary>
    /// Dims the sun and replaces the sky on Atmosphere.Current, which is not part of the yard.
    /// Nothing here restores the day, and each call adds another pair of lamps, so take the
    /// daylight pictures first and call it once.
    /// </summary>
    public void FallNight()
    {
        (Sun.Color, Sun.Intensity) = (Color.Hex(0xA9C0FF), 0.15f);
        Atmosphere.Current.Sky = new SkyMaterial
        {
            Zenith = Color.Hex(0x070C24),
            Horizon = Color.Hex(0x26325C),
            Nadir = Color.Hex(0x141A33),
            CloudColor = Color.Hex(0x333D63),
            CloudCover = 0.25f,
            Stars = 1f,
            AmbientAbove = Color.Hex(0x3A4670),
            AmbientBelow = Color.Hex(0x22263A),
        };
        _yard.AddChild("Firelight", new Vector3(5f, 1f, 3f))
            .Add(new Light { Kind = LightKind.Point, Color = Amber, Intensity = 3f, Range = 8f });
        _yard.AddChild("Spot", new Vector3(-4f, 5f, -3f), Quaternion.FromAngles(55f, 20f, 0f))
            .Add(new Light { Kind = LightKind.Spot, Intensity = 3f, Range = 16f });
    }

    private void AddGround()
    {
        var lawn =
            new Material { Color = Grass, Texture = Checks, Mapping = TextureMapping.World, TextureScale = new(0.25f), Gloss = 0f };
        var stone = new Material { Color = Color.Hex(0xEFE8DA), Texture = Checks, Mapping = TextureMapping.World };
        // The slab is one unit thick and centred at -0.5, which puts its top at height 0, where
        // the other exhibits stand.
        Put(Cube, new Vector3(0f, -0.5f, 0f), lawn, new Vector3(2000f, 1f, 2000f));
        // Each step is placed at half its own height so that it rests on the lawn. Step 6 is 3
        // high and centred at 1.5.
        for (int step = 1; step <= 6; step++)
            Put(Cube, new Vector3(-3f - step, step * 0.25f, 7f), stone, new Vector3(1f, step * 0.5f, 3f));

        // Distant towers spread around the yard: each is turned 137.5 degrees further and stands 7
        // units further out than the last, from 45 to 458. The remainder varies the height between
        // 8 and 24; tower 3 gets 8 + 21 % 17 = 12.
        for (int i = 0; i < 60; i++)
        {
            var size = new Vector3(6f, 8f + i * 7 % 17, 6f);
            Vector3 place = Quaternion.Around(Vector3.Up, i * 137.5f) * new Vector3(0f, size.Y / 2f, 45f + i * 7f);
            Put(Cube, place, Material.Default, size).Tint = Color.FromHsv(i * 0.13f % 1f, 0.35f, 0.95f);
        }
    }

    private void AddMaterials()
    {
        Material[] finishes =
        [
            new() { Color = Color.White, Gloss = 0f },
            new() { Color = Red, Gloss = 0.8f },
            new() { Color = Amber, Gloss = 0.7f, Metal = 1f },
            new() { Color = Color.Hex(0xBFE6FF, 0.3f), Gloss = 1f, Blending = Blending.Transparent },
            new() { Color = Color.Black, Emission = Color.Hex(0x4DFFC3) },
            new() { Color = Blue, IsLit = false },
        ];
        // The row runs from x = -5.5 to 1.0 in steps of 1.3, and the dented ball below continues
        // it at 2.3.
        foreach ((int index, Material finish) in finishes.Index())
            Put(Ball, new Vector3(index * 1.3f - 5.5f, 0.5f, 0f), finish);

        var carPaint = new Material { Color = Blue, Gloss = 0.7f, VertexColors = VertexColorUse.DentMask };
        Mesh dented = Put(Ball, new Vector3(2.3f, 0.5f, 0f), carPaint).OwnMesh();
        // The mask has to be computed before the next line flattens the ball. Afterwards the
        // dented points lie at exactly -0.35, and the strict comparison would no longer find them.
        dented.Colors = [.. dented.Positions.Select(point => point.Z < -0.35f ? new Pixel(0, 0, 0) : Pixel.White)];
        dented.Positions = [.. dented.Positions.Select(point => point with { Z = Math.Max(point.Z, -0.35f) })];
        // Flattening leaves the normals of the round ball behind, so they are computed again for
        // the light to show the dent.
        dented.ComputeNormals();

        var highlight =
            new Material { Color = Color.Clear, Blending = Blending.Transparent, OutlineWidth = 3f, OutlineColor = Color.White };
        var crate = new Material { Color = Amber, Texture = Checks, Mapping = TextureMapping.Object };
        MeshVisual chosen = Put(Cube, new Vector3(3.9f, 0.5f, 0f), crate);
        // The highlight goes in slot 1 and leaves the crate's own material in place. Its fill is
        // clear, so only the outline adds to the picture.
        chosen.SetMaterial(1, highlight);
        chosen.Transform.LocalAngles = new Vector3(0f, 30f, 0f);

        // The negative width mirrors the cube and so reverses the winding of its triangles, a case
        // in which a renderer can easily show the inside faces.
        Mesh mirrored = Put(Cube, new Vector3(5.6f, 0.5f, 0f), Material.Default, new Vector3(-1f, 1f, 1f)).OwnMesh();
        // Vertex positions run from -0.5 to 0.5, so the offsets turn them into colours: the corner
        // at (-0.5, -0.5, -0.5) becomes (0, 0, 0.2).
        mirrored.Colors = [.. mirrored.Positions.Select(point => Pixel.From(new Color(point.X + 0.5f, point.Y + 0.5f, point.Z + 0.7f)))];
    }

    private void AddWorms()
    {
        var skin = new Material { Color = Color.Hex(0xF6D9B8) };
        for (int i = 0; i < 3; i++)
        {
            SceneObject root = _yard.AddChild("Worm", new Vector3(i * 1.3f - 3f, 0f, 3f));
            // The waist sits one unit up, matching the second bind pose of the Worm mesh. The
            // three worms bend by 45, 0 and -45 degrees, so the straight one serves as a
            // comparison.
            SceneObject waist = root.AddChild("Waist", Vector3.Up, Quaternion.FromAngles(0f, 0f, (1 - i) * 45f));
            SurfacePaint paint =
                root.Add(new SkinnedVisual { Mesh = Worm, Material = skin, Bones = [root.Transform, waist.Transform] }).Paint;
            // Only the first worm gets an overall tint, which shows the marks both with and
            // without a fill below them.
            paint.Fill = i == 0 ? Blue.WithAlpha(0.6f) : Color.Clear;
            // The marks use the worm's own coordinates and are the same on all three, so a mark
            // that slips when the body bends stands out. The skin's radius at this height is about
            // 0.27, which puts the mark close to the surface.
            paint.Add(new PaintMark(new Vector3(0f, 1.55f, -0.23f), 0.16f, Blood, PaintShape.Hole));
            paint.Add(new PaintMark(new Vector3(0f, 0.5f, -0.22f), 0.22f, Color.Hex(0x6B3A8C, 0.8f), PaintShape.Soft));
            paint.Add(new PaintMark(new Vector3(-0.12f, 0.9f, -0.27f), 0.06f, Blood, Stroke: new Vector3(0.22f, 0.25f, 0f)));
        }
    }

    private void AddLines()
    {
        var hemp = new Material { Color = Color.Hex(0xB98A4E) };
        // Seventeen points on a parabola: x runs from -2.4 to 2.4, and the ends rise 0.768 above
        // the middle. They are relative to the rope's object, hence IsLocal below.
        IEnumerable<Vector3> sag = Enumerable.Range(-8, 17).Select(i => new Vector3(i * 0.3f, i * i * 0.012f, 0f));
        _yard.AddChild("Rope", new Vector3(-2f, 2.6f, 7f))
            .Add(new LineVisual { Points = [.. sag], IsLocal = true, Width = 0.1f, Material = hemp });
        _yard.AddChild("Beam")
            .Add(new LineVisual { Points = [new(-8f, 3.4f, 7f), new(0f, 5f, 9f)], StartColor = Red, EndColor = Red.WithAlpha(0f) });

        // The height of 0.01 keeps the flat strip just above the lawn, whose top is at 0; in the
        // same plane the two would flicker through each other.
        IEnumerable<Vector3> curve =
            Enumerable.Range(0, 20).Select(i => new Vector3(i * 0.4f - 4f, 0.01f, MathF.Sin(i * 0.4f) * 0.4f - 1.6f));
        _yard.AddChild("Skid")
            .Add(new LineVisual { Points = [.. curve], Width = 0.25f, LiesFlat = true, StartColor = Color.Clear, EndColor = Rubber });
    }

    private void AddParticles()
    {
        var upwards = Quaternion.FromAngles(-90f, 0f, 0f);
        // The last key has no alpha, so a flame fades out before its life ends and does not vanish
        // at once.
        var flame =
            new Gradient((0f, Color.Hex(0xFFF3B0)), (0.3f, Amber), (0.65f, Color.Hex(0xF2551D, 0.8f)), (1f, Color.Hex(0x802010, 0f)));
        _yard.AddChild("Fire", new Vector3(5f, 0.3f, 3f), upwards).Add(new ParticleEmitter
        {
            Material = ParticleMaterials.Fire,
            Loops = true,
            PerSecond = 60f,
            Radius = 0.3f,
            ConeAngle = 8f,
            Lifetime = (0.5f, 0.9f),
            Size = (0.6f, 1f),
            Growth = 0.4f,
            Gravity = -0.3f,
            ColorOverLife = flame,
        });
        _yard.AddChild("Smoke", new Vector3(5f, 1.9f, 3.3f), upwards).Add(new ParticleEmitter
        {
            Loops = true,
            PerSecond = 9f,
            Lifetime = (2f, 3f),
            Size = (0.5f, 0.8f),
            Growth = 2.5f,
            Spin = (-40f, 40f),
            Turbulence = 0.6f,
            Color = Color.Hex(0x77777C, 0.8f),
        });
        _yard.AddChild("Sparks", new Vector3(2.3f, 0.1f, 4f), upwards).Add(new ParticleEmitter
        {
            Material = ParticleMaterials.Spark,
            Loops = true,
            PerSecond = 90f,
            Speed = (4f, 7f),
            Size = 0.05f,
            Streak = 0.05f,
            Gravity = 1f,
            Color = Amber,
            OtherColor = Color.White,
        });

        Material[] looks =
            [ParticleMaterials.Glow, ParticleMaterials.Drop, ParticleMaterials.Chip, ParticleMaterials.Flash, ParticleMaterials.Ring];
        // One still particle of each look is emitted by hand, from x = -1 to 3. The lifetime of
        // 100 keeps it in place long after the scenario's frames have run.
        foreach ((int index, Material look) in looks.Index())
        {
            _yard.AddChild(look.AssetName).Add(new ParticleEmitter { Material = look, Color = Amber, Lifetime = 100f, Size = 0.8f })
                .Emit(new Vector3(index - 1f, 4.2f, 5f), Vector3.Zero);
        }
    }
}

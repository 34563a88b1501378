namespace Tarnwick.Engine.Rendering;

/// <summary>The rectangle that something covers when it is seen from above. It lies level, through the thing's middle.</summary>
internal readonly record struct Footprint(Vector3 Center, Vector3 Along, float HalfLength, float HalfWidth)
{
    /// <summary>Around a body, which would otherwise hide its own footprint when it stands upright.</summary>
    private const float Margin = 0.14f;

    /// <summary>It lies along whichever edge of the box looks longest from above.</summary>
    public static Footprint Of(in Bounds box, in Matrix4x4 toWorld)
    {
        Span<Vector3> edges = [Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ];
        Vector3 longest = Vector3.Zero;
        foreach (ref Vector3 edge in edges)
        {
            edge = Vector3.TransformNormal(edge * box.Size * 0.5f, toWorld) with { Y = 0f };
            longest = edge.LengthSquared() > longest.LengthSquared() ? edge : longest;
        }

        (Vector3 along, float length, float width) = (longest.Normalized, 0f, 0f);
        foreach (Vector3 edge in edges)
            (length, width) = (length + MathF.Abs(Vector3.Dot(edge, along)), width + Vector3.Cross(edge, along).Length());

        return new Footprint(Vector3.Transform(box.Center, toWorld), along, length, width);
    }

    /// <summary>It has the spread of the body's bulk, so a waving arm hardly changes it, and lying down makes it long.</summary>
    public static Footprint Of(SkinnedVisual skin)
    {
        Vector3 origin = skin.Transform.Position;
        (float bulk, Vector3 sum, Vector3 squares) = (float.Epsilon, Vector3.Zero, Vector3.Zero);
        Bounds?[] boxes = skin.Mesh!.BoneBounds;
        for (int bone = 0; bone < boxes.Length; bone++)
        {
            if (boxes[bone] is not { } box || skin.BoneAt(bone) is not { } carrier)
                continue;

            Bounds part = box.Transformed(carrier.WorldMatrix);
            (Vector3 at, Vector3 size, float volume) = (part.Center - origin, part.Size, box.Size.X * box.Size.Y * box.Size.Z);
            bulk += volume;
            sum += at * volume;
            squares += (Products(at) + Products(size) * new Vector3(1f, 0f, 1f) / 12f) * volume;
        }

        // The main axes of the spread. An evenly filled length reaches the root of three times its variance either way.
        Vector3 mean = sum / bulk;
        Vector3 spread = squares / bulk - Products(mean);
        var lean = new Vector2((spread.X - spread.Z) / 2f, spread.Y);
        (float sin, float cos) = MathF.SinCos(MathF.Atan2(lean.Y, lean.X) / 2f);
        float even = (spread.X + spread.Z) / 2f;
        return new Footprint(origin + mean, new Vector3(cos, 0f, sin), Reach(even + lean.Length()), Reach(even - lean.Length()));

        static Vector3 Products(Vector3 at) => new(at.X * at.X, at.X * at.Z, at.Z * at.Z);

        static float Reach(float variance) => MathF.Sqrt(3f * MathF.Max(variance, 0f)) + Margin;
    }
}

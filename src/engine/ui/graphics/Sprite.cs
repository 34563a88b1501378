namespace Tarnwick.Engine.UI;

using Tarnwick.Engine.Rendering;

/// <summary>What an <see cref="Image"/> shows: a <see cref="VectorIcon"/> or a picture.</summary>
public class Sprite : Asset
{
    private Func<Texture?>? _source;
    private Texture? _texture;

    private protected Sprite()
    {
    }

    /// <summary>The picture; none for an icon, or while it is not ready.</summary>
    public Texture? Texture => _texture ??= _source?.Invoke();

    /// <summary>The edge of the picture, in its pixels, that keeps its width while the middle stretches.</summary>
    public Edges Border { get; private init; }

    public static Sprite From(Texture texture, Edges border = default) => new() { _texture = texture, Border = border };

    /// <summary>A picture made only when it first comes into view. The source is asked each frame until it gives one.</summary>
    public static Sprite OnDemand(Func<Texture?> source) => new() { _source = source };
}

namespace CodeBase.UI;

using Tarnwick.Engine.UI;

/// <summary>The label, or the two labels, that a property writes to. Either may be absent.</summary>
public sealed class TextAdapter
{
    [Authored] internal Label? _standard;
    [Authored] internal Label? _tmp;

    public string Text
    {
        get => (_tmp ?? _standard)?.Text ?? "";
        set
        {
            _tmp?.Text = value;
            _standard?.Text = value;
        }
    }

    public SceneObject? SceneObject => (_tmp ?? _standard)?.SceneObject;

    public static implicit operator TextAdapter(Label label) => new() { _standard = label };
}

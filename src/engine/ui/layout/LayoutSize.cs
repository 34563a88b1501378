namespace Tarnwick.Engine.UI;

/// <summary>Overrules the size that an object would ask of its parent's layout.</summary>
public sealed class LayoutSize : UiComponent
{
    public float? Width { get; set => Change(ref field, value); }

    public float? Height { get; set => Change(ref field, value); }

    /// <summary>Width over height, for something whose height follows its width.</summary>
    public float? Aspect { get; set => Change(ref field, value); }

    public Vector2 Minimum { get; set => Change(ref field, value); }

    public Vector2 Maximum { get; set => Change(ref field, value); } = new(float.PositiveInfinity);

    /// <summary>Its share of the spare room along a row or column. It is also the first to give way when room is short.</summary>
    public float Growth { get; set => Change(ref field, value); }

    /// <summary>Leaves the object to its anchors, as a badge or a backdrop needs.</summary>
    public bool IsIgnored { get; set => Change(ref field, value); }
}

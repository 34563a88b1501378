using Tarnwick.Engine.UI;

/// <summary>The button of one weapon mode. The chosen one has an amber icon.</summary>
public sealed class UIModesButton : UIHighlightedButton
{
    private static readonly Color Amber = new(1f, 0.8f, 0f);

    private Image? _image;

    /// <summary>All hidden, until one is chosen.</summary>
    public Dictionary<UIShotButtonViewType, Image> Icons { get; set; } = [];

    public void Init(UIShotButtonViewType viewType)
    {
        if (Icons.TryGetValue(viewType, out Image? icon))
            (_image = icon).SetActive(true);
    }

    public override void Highlight() => _image?.Color = Amber;

    public override void Unhighlight() => _image?.Color = Color.White;
}

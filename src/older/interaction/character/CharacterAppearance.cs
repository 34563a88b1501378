using Game.InteractiveSystem;
using Tarnwick.Toolkit.Painting;

/// <summary>The skin kit that a character wears.</summary>
public sealed class CharacterAppearance : CapabilityComponent, IAppearance
{
    /// <summary>Invoked with the trunk's surface of each kit that is put on.</summary>
    [Authored] internal Callback<PaintSurface> _bodySkinChanged = new();

    public override string Name => "CHARACTER APPEARANCE";

    public List<Skin>? CurentSkins { get; set; }

    private IEnumerable<Skin> Worn => (CurentSkins ?? []).Where(skin => skin.IsAlive());

    /// <summary>Shows what disabling the entity has hidden.</summary>
    public override void Init(IInteractable initData)
    {
        base.Init(initData);
        Show();
    }

    public override void StopInteract() => Hide();

    public override void Dispose() => Hide();

    public void SetSkinsKit(List<Skin>? skins)
    {
        Hide();
        CurentSkins = skins;
        Show();
        if (Worn.FirstOrDefault(static skin => skin.ItsBody)?.Paintable is { } body)
            _bodySkinChanged.Invoke(body);
    }

    public List<Skin> GetSkinsByMaterial(PaintMaterialType type) => [.. Worn.Where(skin => skin.PaintMaterialType == type)];

    public void Show()
    {
        foreach (Skin skin in Worn)
            skin.Activate();
    }

    public void Hide()
    {
        foreach (Skin skin in Worn)
            skin.Deactivate();
    }
}

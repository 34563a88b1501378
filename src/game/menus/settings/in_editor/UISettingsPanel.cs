using Settings = CodeBase.Infrastructure.Services.GameSettingsService;

/// <summary>A panel of the editor's settings, which shows its values anew after each change.</summary>
public abstract class UISettingsPanel : UIPanel
{
    protected Settings Settings { get; private set; } = null!;

    public void Construct(Settings gameSettingsService) => Settings = gameSettingsService;

    public override void Show()
    {
        base.Show();
        UpdateValues();
    }

    public abstract void UpdateValues();

    protected static string YesOrNo(bool isOn) => isOn ? "YES" : "NO";

    protected void Change(Action change)
    {
        change();
        UpdateValues();
    }
}

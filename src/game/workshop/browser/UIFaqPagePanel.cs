/// <summary>The answer to one question.</summary>
public sealed class UIFaqPagePanel : UIPanel
{
    [Authored] internal UIButton _closeButton = null!;
    [Authored] internal UIButton _okButton = null!;

    /// <summary>Counted from 1.</summary>
    public int Id { get; internal set; }

    protected override void WhenCreated()
    {
        // UIFaqPanel listens to the page's Hided event to bring its main panel back, so both
        // buttons need only hide the page.
        _closeButton.ButtonClicked += _ => Hide();
        _okButton.ButtonClicked += _ => Hide();
    }
}

namespace _Tarnwick._0._CodeBase.UI.Workshop;

using Tarnwick.Providers;

/// <summary>A developer's button that asks for the platform's sign-in by hand.</summary>
public sealed class TestManualAuthf : UIButton
{
    protected override void Press()
    {
        OutsideServices.Current.GameServices.SignIn(
            status => Log.Info($"[GOOGLEPLAY_SERVICE] Signing into Google Play Games manualy: {status}"));
        base.Press();
    }
}

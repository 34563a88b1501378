/// <summary>Thanks a player who chose to watch a video for the developers' sake.</summary>
public sealed class UIThanksForSupportDev : LocationWindow
{
    protected override void WhenOpening(object?[] parameters) => Analytics.SendDevSupported();
}

using Tarnwick.Providers;

/// <summary>Opens a web page outside the game. It is on no template.</summary>
public sealed class OpenLink : Component
{
    [Authored] internal string _url = "";

    public void OpenTargetLink() => OutsideServices.Current.Links.Open(_url);
}

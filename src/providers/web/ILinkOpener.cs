namespace Tarnwick.Providers.Web;

/// <summary>Opens an address outside the game.</summary>
public interface ILinkOpener
{
    /// <returns>False when the address was refused or nothing could open it.</returns>
    bool Open(string url);
}

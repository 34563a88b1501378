namespace Tarnwick.Providers.Web;

/// <summary>The way to the internet.</summary>
public interface INetwork
{
    /// <summary>The code of a request that reached nobody.</summary>
    const int NoResponse = 0;

    bool IsReachable { get; }

    /// <summary>Requests the address and answers with the response's code.</summary>
    void Get(string url, Action<int> answered);
}

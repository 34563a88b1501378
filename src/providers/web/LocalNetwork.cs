namespace Tarnwick.Providers.Web;

/// <summary>Reads as reachable, since the other stand-ins always are, but sends nothing anywhere.</summary>
public sealed class LocalNetwork : StandIn, INetwork
{
    public bool IsReachable { get; set; } = true;

    public int ResponseCode { get; set; } = INetwork.NoResponse;

    public void Get(string url, Action<int> answered) => Answer(() => answered(ResponseCode));
}

namespace OstrelSDK.Module.Analytics;

using OstrelSDK.Module.Core;

/// <summary>Asks the phone's device-data class, which answers through a proxy.</summary>
internal sealed class AndroidUserData : INativeUserData
{
    public const string ClassName = "com.ostrelsdk.analytics.AndroidUserData";

    private readonly NativeClass _androidNativeUserData;
    private readonly AndroidUserDataProxy _userDataProxy = new();
    private UserData _androidUserData = new();

    public AndroidUserData(NativeClass native)
    {
        _androidNativeUserData = native;
        _userDataProxy.OnUserDataReceived += Receive;
    }

    public event Action? DataAvailable;

    public bool IsDataAvailable { get; private set; }

    public UserData Data => _androidUserData;

    public void RequestNativeUserData() => _androidNativeUserData.Call("getAllData", _userDataProxy);

    public bool GetCurrentHeadphonesStatus() => _androidNativeUserData.Call<bool>("isHeadphonesConnected");

    public ulong GetCurrentlyAvailableRam() => _androidNativeUserData.Call<ulong>("getRamFreeSize");

    private void Receive(UserData data)
    {
        _androidUserData = data;
        IsDataAvailable = true;
        DataAvailable?.Invoke();
    }
}

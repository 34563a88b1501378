namespace OstrelSDK.Module.PrivacyPolicy;

/// <summary>One showing of the consent form.</summary>
public interface ICmpInfo
{
    string TcfString { get; }

    string AdditionalConsents { get; }

    /// <summary>How many times the form has been shown, this one included.</summary>
    int Num { get; }

    /// <summary>Real seconds for which it was open.</summary>
    float Time { get; }
}

namespace OstrelSDK.Module.Advertising.Abstraction.Interfaces.Controllers;

/// <summary>Serves one kind of ad from whichever service has one ready.</summary>
public interface IAdsController;

/*
 * Writes remaining seconds into a label for the views derived from it, which take their numbers
 * from the service. Construct must run before they use Advertising, which is null until then.
 */
namespace CodeBase.UI;

using CodeBase.Infrastructure.Services;
using Tarnwick.Engine.UI;

/// <summary>Shows one of the advertising service's countdowns.</summary>
public abstract class AdCountdownView : Component
{
    [Authored] internal Label _timer = null!;

    protected AdvertisingService Advertising { get; private set; } = null!;

    public void Construct(AdvertisingService advertisingService) => Advertising = advertisingService;

    /// <summary>
    /// Zero shows as RDY, and 90 as 1:30.
    /// </summary>
    protected void Show(int seconds) => _timer.Text = seconds == 0 ? "RDY" : $"{seconds / 60}:{seconds % 60}";
}

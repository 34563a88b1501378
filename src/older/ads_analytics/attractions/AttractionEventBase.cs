/// <summary>Reports that one of the playground's attractions was used.</summary>
public abstract class AttractionEventBase : Component
{
    public string AttractionName = "";

    private IAnalyticsService _analyticsService = null!;

    public void Construct(IAnalyticsService analyticsService) => _analyticsService = analyticsService;

    protected void ReportUse() => _analyticsService.SendPlaygroundAttractionUsed(AttractionName);
}

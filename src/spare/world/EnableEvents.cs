/// <summary>Runs what its template wired when it is enabled and disabled. It is on no template.</summary>
public sealed class EnableEvents : Component
{
    public Callback OnEnabled { get; set; } = new();

    public Callback OnDisabled { get; set; } = new();

    protected override void WhenEnabled() => OnEnabled.Invoke();

    protected override void WhenDisabled() => OnDisabled.Invoke();
}

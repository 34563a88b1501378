namespace Tarnwick.Engine.Injection;

/// <summary>One single instance in a container, made when it is first asked for.</summary>
public sealed class Binding
{
    private readonly Container _container;
    private readonly Func<object> _make;
    private object? _instance;
    private bool _isBeingMade;

    internal Binding(Container container, Func<object> make) => (_container, _make) = (container, make);

    internal bool IsEager { get; private set; }

    /// <summary>Has the instance made as soon as the installers are done, whether or not anyone asks for it.</summary>
    public Binding Eagerly()
    {
        IsEager = true;
        return this;
    }

    internal object Resolve()
    {
        if (_instance is not null)
            return _instance;
        if (_isBeingMade)
            throw new InvalidOperationException("Services depend on each other in a circle through their constructors.");

        _isBeingMade = true;
        try
        {
            _instance = _make();
        }
        finally
        {
            _isBeingMade = false;
        }

        // Injected only once it is stored, so that two services can name each other in their Construct methods.
        _container.Inject(_instance);
        return _instance;
    }
}

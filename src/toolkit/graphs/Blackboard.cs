namespace Tarnwick.Toolkit.Graphs;

/// <summary>The named variables of one graph owner.</summary>
public sealed class Blackboard
{
    private readonly Dictionary<string, object> _variables = [];

    /// <summary>The variable of that name, made with the initial value when it is first asked for.</summary>
    public Variable<T> Variable<T>(string name, T initial = default!)
    {
        if (!_variables.TryGetValue(name, out object? variable))
            _variables[name] = variable = new Variable<T>(initial);

        return variable as Variable<T> ?? throw new InvalidOperationException($"The variable \"{name}\" does not hold a {typeof(T).Name}.");
    }
}

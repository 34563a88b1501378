namespace Tarnwick.Engine.Injection;

using System.Reflection;
using System.Runtime.CompilerServices;

/// <summary>
/// Single instances by type. Plain classes get theirs through their constructor, components through methods named
/// <c>Construct</c> (a base class's first). A parameter with a default value is optional. What a container lacks, it asks of its parent.
/// </summary>
[Shared]
public sealed class Container(Container? parent = null) : IDisposable
{
    private const string InjectionMethod = "Construct";
    private const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, MethodInfo[]> InjectionMethods = [];
    private static readonly ConditionalWeakTable<object, Container> Injected = [];

    private readonly OrderedDictionary<Type, Binding> _bindings = [];
    private readonly List<IDisposable> _owned = [];

    /// <summary>Binds a plain class that the container constructs, and disposes when its own life ends.</summary>
    public Binding Bind<T>() where T : class => Bind<T, T>();

    public Binding Bind<TContract, TClass>() where TContract : class where TClass : class, TContract => Bind<TContract>(() =>
    {
        object made = Construct(typeof(TClass));
        if (made is IDisposable disposable)
            _owned.Add(disposable);
        return (TContract)made;
    });

    public Binding Bind<T>(Func<T> make) where T : class => Register(typeof(T), new Binding(this, make));

    /// <summary>Binds something that exists already. It is injected when first resolved, unless that has been done.</summary>
    public Binding BindInstance<T>(T instance) where T : class => Bind(() => instance);

    /// <summary>Binds an object under its own class, and never injects it: its maker has given it what it needs.</summary>
    public Binding BindFinished(object instance)
    {
        Injected.TryAdd(instance, this);
        return Register(instance.GetType(), new Binding(this, () => instance));
    }

    public bool Unbind<T>() where T : class => Unbind(typeof(T));

    public bool Unbind(Type contract) => _bindings.Remove(contract);

    public bool Has<T>() where T : class => _bindings.ContainsKey(typeof(T)) || (parent?.Has<T>() ?? false);

    public T Resolve<T>() where T : class =>
        TryResolve<T>() ?? throw new InvalidOperationException($"Nothing is bound to {typeof(T).FullName}.");

    public T? TryResolve<T>() where T : class => (T?)TryResolve(typeof(T));

    public object? TryResolve(Type type) => type == typeof(Container) ? this
        : _bindings.TryGetValue(type, out Binding? binding) ? binding.Resolve()
        : parent?.TryResolve(type);

    /// <summary>Makes an instance of a plain class without binding it. The extra arguments fill parameters of their types.</summary>
    public T Create<T>(params object[] extras) where T : class => (T)Create(typeof(T), extras);

    public object Create(Type type, params object[] extras)
    {
        object made = Construct(type, extras);
        Inject(made);
        return made;
    }

    /// <summary>Copies a template and injects the copy, inactive children included, before any of its hooks run.</summary>
    public SceneObject Instantiate(SceneObject template, Transform? under = null) => template.Instantiate(under, null, InjectTree);

    public SceneObject Instantiate(SceneObject template, Vector3 position, Quaternion rotation, Transform? under = null) =>
        template.Instantiate(under, new Pose(position, rotation), InjectTree);

    public T Instantiate<T>(T template, Transform? under = null) where T : Component =>
        template.TwinIn(Instantiate(template.SceneObject, under));

    public T Instantiate<T>(T template, Vector3 position, Quaternion rotation, Transform? under = null) where T : Component =>
        template.TwinIn(Instantiate(template.SceneObject, position, rotation, under));

    /// <summary>Adds a component that is injected before its hooks run.</summary>
    public T AddTo<T>(SceneObject target) where T : Component, new()
    {
        var component = new T();
        target.Attach(component);
        Inject(component);
        component.CatchUp();
        return component;
    }

    public void InjectTree(SceneObject root)
    {
        foreach (Component component in root.GetAllInChildren<Component>(includeInactive: true))
            Inject(component);
    }

    /// <summary>Calls the target's <c>Construct</c> methods. A target is injected once; later calls do nothing.</summary>
    public void Inject(object target)
    {
        MethodInfo[] methods = InjectionMethodsOf(target.GetType());
        if (methods.Length == 0 || !Injected.TryAdd(target, this))
            return;

        foreach (MethodInfo method in methods)
            method.Invoke(target, BindingFlags.DoNotWrapExceptions, null, ArgumentsFor(method, []), null);
    }

    public void Dispose()
    {
        for (int i = _owned.Count - 1; i >= 0; i--)
            Log.Guard(_owned[i].Dispose);
        _owned.Clear();
    }

    private Binding Register(Type contract, Binding binding) =>
        _bindings.TryAdd(contract, binding) ? binding : throw new InvalidOperationException($"{contract.FullName} is bound already.");

    internal void CreateEagerBindings()
    {
        foreach (Binding binding in _bindings.Values.Where(binding => binding.IsEager).ToList())
            binding.Resolve();
    }

    private static MethodInfo[] InjectionMethodsOf(Type type)
    {
        if (InjectionMethods.TryGetValue(type, out MethodInfo[]? known))
            return known;

        return InjectionMethods[type] = [.. type.Lineage(below: typeof(Component))
            .SelectMany(owner => owner.GetMethods(Declared))
            .Where(method => method.Name == InjectionMethod && method.GetBaseDefinition() == method)
            .Where(method => !method.IsDefined(typeof(NotInjectedAttribute)))];
    }

    private object Construct(Type type, params object[] extras)
    {
        ConstructorInfo constructor = type.GetConstructors().MaxBy(candidate => candidate.GetParameters().Length)
            ?? throw new InvalidOperationException($"{type.FullName} has no public constructor.");
        return constructor.Invoke(BindingFlags.DoNotWrapExceptions, null, ArgumentsFor(constructor, extras), null);
    }

    private object?[] ArgumentsFor(MethodBase method, object[] extras) => Array.ConvertAll(method.GetParameters(), parameter =>
        Array.Find(extras, parameter.ParameterType.IsInstanceOfType)
        ?? TryResolve(parameter.ParameterType)
        ?? (parameter.HasDefaultValue
            ? parameter.DefaultValue
            : throw new InvalidOperationException(
                $"{method.DeclaringType} needs {parameter.ParameterType.FullName}, which is not bound.")));
}

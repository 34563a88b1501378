namespace Tarnwick.Engine;

using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>Compiles code on spare cores before it is first called, which would otherwise stall the frame that calls it.</summary>
public static class Precompiler
{
    private const int MostThreads = 4;

    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Returns at once. Compiling runs none of the code, not even static constructors.</summary>
    public static void Start(params Assembly[] assemblies)
    {
        int threads = Math.Min(Environment.ProcessorCount / 2, MostThreads);
        for (int i = 0; i < threads; i++)
        {
            int share = i;
            IEnumerable<Type> types = assemblies.SelectMany(assembly => assembly.GetTypes()).Where((_, index) => index % threads == share);
            new Thread(() => Compile(types)) { Name = nameof(Precompiler), IsBackground = true, Priority = ThreadPriority.Lowest }.Start();
        }
    }

    private static void Compile(IEnumerable<Type> types)
    {
        foreach (Type type in types.Where(type => !type.ContainsGenericParameters))
        {
            IEnumerable<MethodBase> methods = type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared));
            foreach (MethodBase method in methods.Where(IsWorthCompiling))
            {
                // Asking for a virtual method to be prepared does nothing until it has an entry point.
                method.MethodHandle.GetFunctionPointer();
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }

            if (type.IsSubclassOf(typeof(Component)) && !type.IsAbstract)
                CopyPlan.For(type);
        }
    }

    private static bool IsWorthCompiling(MethodBase method) =>
        !method.ContainsGenericParameters && method.GetMethodBody() is not null
        && !method.IsDefined(typeof(UnmanagedCallersOnlyAttribute))
        && !(method.Name is "ToString" or "PrintMembers" or "Deconstruct" && method.IsDefined(typeof(CompilerGeneratedAttribute)));
}

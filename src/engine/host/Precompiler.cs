namespace Tarnwick.Engine;

using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

/// <summary>Compiles code on a spare core before it is first called, which would otherwise stall the frame that calls it.</summary>
public static class Precompiler
{
    /// <summary>The runtime writes code under one lock. A second thread would cost the main one more than it saves.</summary>
    private const int MostThreads = 1;

    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Returns at once. Compiling runs none of the code, not even static constructors.</summary>
    public static void Start(IEnumerable<Type> types) =>
        SpareCores.Work(types.Where(type => !type.ContainsGenericParameters), Compile, MostThreads);

    private static void Compile(Type type)
    {
        IEnumerable<MethodBase> methods = type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared));
        foreach (MethodBase method in methods.Where(IsWorthCompiling))
        {
            // Asking for a virtual method to be prepared does nothing until it has an entry point.
            method.MethodHandle.GetFunctionPointer();
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }

        if (MayBeInATemplate(type))
            CopyPlan.Prepare(type);
    }

    /// <summary>A plan leads to those of its fields' types, but not to the classes that can stand behind an abstract one.</summary>
    private static bool MayBeInATemplate(Type type) =>
        type.IsSubclassOf(typeof(Component))
        || (type.IsClass && type.GetConstructor(Type.EmptyTypes) is not null && !type.IsDefined(typeof(CompilerGeneratedAttribute))
            && (type.BaseType!.IsAbstract || type.GetInterfaces().Length > 0));

    private static bool IsWorthCompiling(MethodBase method) =>
        !method.ContainsGenericParameters && method.GetMethodBody() is not null
        && !method.IsDefined(typeof(UnmanagedCallersOnlyAttribute))
        && !(method.Name is "ToString" or "PrintMembers" or "Deconstruct" && method.IsDefined(typeof(CompilerGeneratedAttribute)));
}

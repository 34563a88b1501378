using SceneGizmo;

[Flags]
public enum TransformHandleTool { None = 0, Move = 1, Rotate = 2, Scale = 4 }

/// <summary>What a tool holds to drive a gizmo, and to learn whether a touch was meant for it. Without a gizmo it does nothing.</summary>
public sealed class TransformHandle : Component
{
    public TransformGizmo? InnerHandle;
    public TransformHandleTool ActiveTool;

    public bool IsPointerOverHandle => InnerHandle is { IsPointerOverHandle: true };

    public bool IsInteracting => InnerHandle is { IsInteracting: true };

    public Transform? TargetTransform => InnerHandle?.target;

    /// <summary>Of several tools, scaling wins over rotating, and that over moving.</summary>
    public void SetActiveTool(TransformHandleTool tool)
    {
        ActiveTool = tool;
        if (tool.HasFlag(TransformHandleTool.Scale))
            InnerHandle?.SetHandleMode(HandleType.SCALE);
        else if (tool.HasFlag(TransformHandleTool.Rotate))
            InnerHandle?.SetHandleMode(HandleType.ROTATION);
        else if (tool.HasFlag(TransformHandleTool.Move))
            InnerHandle?.SetHandleMode(HandleType.POSITION);
    }

    public void SetTarget(SceneObject? target) => InnerHandle?.SetTarget(target);

    public void TryClearTarget() => SetTarget(null);

    public void SetActiveToolNoneAndTryClearTarget()
    {
        ActiveTool = TransformHandleTool.None;
        TryClearTarget();
    }

    protected override void WhenCreated()
    {
        InnerHandle ??= GetInChildren<TransformGizmo>(includeInactive: true);
        if (InnerHandle is null)
            Log.Error("Inner handle is null!");
        else
            SetActiveTool(TransformHandleTool.Move);
    }
}

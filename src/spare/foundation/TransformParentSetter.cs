/// <summary>Re-parents its object when a template's callback says so, and may then let it expire. It is on no template.</summary>
public sealed class TransformParentSetter : Component
{
    public Transform? ParentTransform;
    public bool WorldPositionStays = true;
    public bool DestroyIsEnabled;
    public float DestroyDelay = 5f;

    public void Set()
    {
        Transform.SetParent(ParentTransform, WorldPositionStays);
        TryDestroy();
    }

    public void SetNull()
    {
        Transform.SetParent(null);
        TryDestroy();
    }

    public void SetNullAndActive()
    {
        SetNull();
        SceneObject.SetActive(true);
    }

    public void TryDestroy()
    {
        if (DestroyIsEnabled)
            SceneObject.Destroy(DestroyDelay);
    }
}

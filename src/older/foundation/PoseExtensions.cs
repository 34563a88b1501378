/// <summary>Takes world poses from transforms and gives them back.</summary>
public static class PoseExtensions
{
    extension(Pose pose)
    {
        public static Pose From(Transform transform) => transform.Pose;

        public void Apply(Transform transform) => transform.Pose = pose;
    }
}

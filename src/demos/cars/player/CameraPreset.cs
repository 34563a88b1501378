namespace Kestrow;

/// <summary>One view of the car camera. Angles are in degrees, and speeds of the car in metres a second.</summary>
public sealed class CameraPreset
{
    public string PresetName = "";
    public bool IsFirstPerson;
    public bool CheckObstacles;
    public float LookingBackLimitAngle = 170f;

    /// <summary>How far the driver's head moves aside to look back.</summary>
    public float LookingBackXOffset = 0.15f;

    /// <summary>Marks the pose for the smallest vehicle. <see cref="Init"/> uses it up.</summary>
    public Transform? MinCameraLocalPosition;

    public Transform? MaxCameraLocalPosition;
    public float MinTargetVehicleSize = 5f;
    public float MaxTargetVehicleSize = 40f;

    /// <summary>The metres by which the view moves forwards at 100 m/s.</summary>
    public float VelocityMultiplier;

    public bool EnableGForceOffset;
    public float AccelerationGForceMultiplier = 20f;
    public float BrakeGForceMultiplier = 10f;
    public float GForceLerp = 0.01f;

    public bool EnableRotation;
    public bool OnlyYRotation;
    public float MinVerticalAngle = -15f;
    public float MaxVerticalAngle = 40f;
    public float SetRotationSpeed = 5f;

    /// <summary>The share of a slide's angle by which the view swings out.</summary>
    public float AdditionalRotationMultiplier = 0.5f;

    public float StandardFOV = 60f;
    public float BoostFOV = 75f;
    public float SpeedFOVOffset = 30f;
    public float ChangeFovSpeed = 5f;

    public bool EnableShake = true;
    public Vector2 ShakeCameraRadius = new(0.08f, 0.08f);
    public float ShakeSpeed = 1f;
    public float MinSpeedForStartShake = 15f;
    public float MaxSpeedForMaxShake = 60f;

    public Vector3 GetMinLocalPosition { get; private set; }

    public Quaternion GetMinLocalRotation { get; private set; } = Quaternion.Identity;

    public Vector3 GetMaxLocalPosition { get; private set; }

    public Quaternion GetMaxLocalRotation { get; private set; } = Quaternion.Identity;

    public void Init()
    {
        if (!IsFirstPerson && MinCameraLocalPosition is { } near)
        {
            Transform far = MaxCameraLocalPosition ?? near;
            (GetMinLocalPosition, GetMinLocalRotation) = (near.LocalPosition, near.LocalRotation);
            (GetMaxLocalPosition, GetMaxLocalRotation) = (far.LocalPosition, far.LocalRotation);
        }

        MinCameraLocalPosition?.SceneObject.Destroy();
        MaxCameraLocalPosition?.SceneObject.Destroy();
        MinCameraLocalPosition = MaxCameraLocalPosition = null;
    }

    public Vector3 GetLocalPosition(float targetSize) => Maths.Lerp(GetMinLocalPosition, GetMaxLocalPosition, ShareOf(targetSize));

    public Quaternion GetLocalRotation(float targetSize) => Maths.Lerp(GetMinLocalRotation, GetMaxLocalRotation, ShareOf(targetSize));

    private float ShareOf(float size) => Maths.InverseLerp(MinTargetVehicleSize, MaxTargetVehicleSize, size);
}

namespace Segno.Game;

/// <summary>Turns an item of a scroll list by its distance from a point.</summary>
public sealed class ScrollRotationItemHelper : Component
{
    private float referenceDistance;
    private bool initialized;

    [Authored] public Transform starPosition = null!;

    /// <summary>As far from the start as the effect reaches.</summary>
    [Authored] public Transform endPosition = null!;
    [Authored] public Vector3 startValue;
    [Authored] public Vector3 endValue;

    public void SetStatus(bool enable) => IsEnabled = enable;

    public void ApplyRotation(float ratio) => Transform.LocalEulerAngles = Maths.Lerp(startValue, endValue, ratio);

    protected override void OnEnable()
    {
        if (initialized) return;
        initialized = true;
        referenceDistance = Distance(endPosition);
        if (SceneObject.FindAbove<ScrollView>() == null) this.Remove();
    }

    protected override void Update() => ApplyRotation(Maths.SafeRatio(Distance(Transform), referenceDistance));

    private float Distance(Transform other)
    {
        var way = other.Position - starPosition.Position;
        return new Vector2(way.X, way.Y).Length();
    }
}

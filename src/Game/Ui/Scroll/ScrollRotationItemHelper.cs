namespace Segno.Game;

/// <summary>Turns an item of a scroll list by its distance from a point.</summary>
public sealed class ScrollRotationItemHelper : ScrollItemEffect
{
    [Authored] public Transform starPosition = null!;

    /// <summary>As far from the start as the effect reaches.</summary>
    [Authored] public Transform endPosition = null!;
    [Authored] public Vector3 startValue;
    [Authored] public Vector3 endValue;

    public void SetStatus(bool enable) => IsEnabled = enable;

    public void ApplyRotation(float ratio) => Transform.LocalEulerAngles = Maths.Lerp(startValue, endValue, ratio);

    protected override void Update() => ApplyRotation(Share(Distance(starPosition, Transform), Distance(starPosition, endPosition)));
}

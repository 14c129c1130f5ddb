namespace Segno.Game;

/// <summary>Rotates an item of a scrolling list by its distance from a point.</summary>
public sealed class ScrollRotationItemHelper : ScrollItemEffect
{
    [Authored] public Transform starPosition = null!;

    /// <summary>The point at which the effect ends. Its distance from the start is the range of the effect.</summary>
    [Authored] public Transform endPosition = null!;
    [Authored] public Vector3 startValue;
    [Authored] public Vector3 endValue;

    public void SetStatus(bool enable) => IsEnabled = enable;

    public void ApplyRotation(float ratio) => Transform.LocalEulerAngles = Maths.Lerp(startValue, endValue, ratio);

    protected override void Update() => ApplyRotation(Share(Distance(starPosition, Transform), Distance(starPosition, endPosition)));
}

namespace Segno.Game;

/// <summary>Rotates an item of a scrolling list. The angle depends on the distance from `starPosition`.</summary>
public sealed class ScrollRotationItemHelper : ScrollItemEffect
{
    [Authored] public Transform starPosition = null!;

    /// <summary>An item that is as far from `starPosition` as this point has the rotation `endValue`.</summary>
    [Authored] public Transform endPosition = null!;
    [Authored] public Vector3 startValue;
    [Authored] public Vector3 endValue;

    public void SetStatus(bool enable) => IsEnabled = enable;

    public void ApplyRotation(float ratio) => Transform.LocalEulerAngles = Maths.Lerp(startValue, endValue, ratio);

    protected override void Update() => ApplyRotation(Share(Distance(starPosition, Transform), Distance(starPosition, endPosition)));
}

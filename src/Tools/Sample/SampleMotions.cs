/*
 * Both components start one endless tween in Start and need no Update.
 */
using System.Numerics;
using Segno.Engine;

namespace Segno.Tools;

/// <summary>Rotates its object continuously.</summary>
public sealed class SampleSpin : Component
{
    /// <summary>
    /// Adds a full turn every 6 seconds; linear easing keeps the speed even where loops meet.
    /// </summary>
    protected override void Start() =>
        Tween.LocalRotation(this, Transform, new Vector3(0, 360, 0), 6, RotateMode.LocalAxisAdd).SetEase(Ease.Linear).SetLoops(-1);
}

/// <summary>Swings its object from side to side.</summary>
public sealed class SampleSway : Component
{
    private const float Angle = 14;

    protected override void Start()
    {
        // Starts at one end, so that the yoyo swings between -14 and 14 degrees.
        Transform.LocalEulerAngles = new(0, -Angle, 0);
        Tween.LocalRotation(this, Transform, new Vector3(0, Angle, 0), 9).SetEase(Ease.InOutSine).SetLoops(-1, LoopKind.Yoyo);
    }
}

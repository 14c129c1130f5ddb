namespace Segno.Game;

/// <summary>A car that carries the line. The camera follows the car.</summary>
[IgnoredMembers("vehicleHillContainer")]
public sealed class LevelVehicleController : SteeredVehicle
{
    [Authored] public Transform vehicleContainer = null!;

    /// <summary>Whether the car ignores taps.</summary>
    [Authored] public bool DisableInput;

    /// <summary>Taps switch the direction of the car between this one and <see cref="RightVec"/>.</summary>
    [Authored] public Vector3 LeftVec = Vector3.Normalize(new(-1, 0, 1));
    [Authored] public Vector3 RightVec = Vector3.Normalize(new(1, 0, 1));

    [Authored] public Signal OnStartPlay { get; set; } = new();

    /// <summary>Raised at each call of <see cref="Stop"/>.</summary>
    [Authored] public Signal OnStopPlay { get; set; } = new();

    protected override Transform Vehicle => vehicleContainer;

    protected override Vector3 moveVector => direction ? LeftVec : RightVec;

    [SceneCallable]
    public override void Play()
    {
        base.Play();
        CameraFollower.NeedFollowByVehicle = true;
        OnStartPlay.Raise();
    }

    [SceneCallable]
    public override void Stop()
    {
        base.Stop();
        OnStopPlay.Raise();
    }

    [SceneCallable]
    public override void Finish()
    {
        if (!playMode || !catched) return;
        base.Finish();
        CameraFollower.NeedFollowByVehicle = false;
    }

    [SceneCallable]
    public override void Reset()
    {
        CameraFollower.NeedFollowByVehicle = false;
        base.Reset();
    }

    public override void InputReceived(float time)
    {
        if (!DisableInput) base.InputReceived(time);
    }

    public override void HeroDied()
    {
        if (catched) base.HeroDied();
    }
}

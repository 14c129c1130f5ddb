namespace Segno.Game;

/// <summary>Weather that rides on the camera rig for a while. It leaves the rig at a reset, unless a subclass keeps it there, and before its level unloads.</summary>
public abstract class RigPassenger : Obstacle
{
    /// <summary>Where it hangs while it does not ride, and its place there.</summary>
    public SceneObject? OriginParent { get; private set; }
    public Vector3 LocalPos { get; private set; }

    protected bool IsRiding { get; private set; }

    /// <summary>A reset keeps the object on the rig.</summary>
    private protected virtual bool StaysAtReset => false;

    public override void StartObstacle()
    {
        base.StartObstacle();
        if (started && !IsRiding) NoteHome();
    }

    public override void RestartObstacle()
    {
        if (!StaysAtReset) GetOff();
        base.RestartObstacle();
    }

    /// <summary>Keeps its place in the world and moves on with the rig.</summary>
    protected void Ride(SceneObject? rig)
    {
        if (rig == null || IsRiding) return;
        if (OriginParent == null) NoteHome();
        IsRiding = true;
        SceneObject.SetParent(rig);
        Listen(LevelBase.LevelUnloadedEvent, LevelUnloaded);
    }

    /// <summary>Stays where it is, below its own parent.</summary>
    protected void GetOff()
    {
        if (!IsRiding) return;
        IsRiding = false;
        if (OriginParent != null) SceneObject.SetParent(OriginParent);
    }

    private void NoteHome() => (OriginParent, LocalPos) = (SceneObject.Parent, Transform.LocalPosition);

    private void LevelUnloaded(LevelBase level) => GetOff();
}

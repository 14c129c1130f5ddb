namespace Segno.Game;

/// <summary>Base of obstacles that are attached to the camera rig for a while, such as snow.</summary>
public abstract class RigPassenger : Obstacle
{
    /// <summary>The object's parent before it was attached to the camera rig.</summary>
    public SceneObject? OriginParent { get; private set; }
    public Vector3 LocalPos { get; private set; }

    protected bool IsRiding { get; private set; }

    /// <summary>Whether the object stays on the camera rig when the level is reset.</summary>
    private protected virtual bool StaysAtReset => false;

    public override void StartObstacle()
    {
        base.StartObstacle();
        if (started && !IsRiding) NoteHome();
    }

    public override void RestartObstacle()
    {
        if (!StaysAtReset) DetachFromRig();
        base.RestartObstacle();
    }

    /// <summary>Attaches the object to the rig without changing its position in the world.</summary>
    protected void Ride(SceneObject? rig)
    {
        if (rig == null || IsRiding) return;
        if (OriginParent == null) NoteHome();
        IsRiding = true;
        SceneObject.SetParent(rig);
        Listen(LevelBase.LevelUnloadedEvent, LevelUnloaded);
    }

    /// <summary>Detaches the object from the rig. It keeps its position in the world and returns to its original parent.</summary>
    protected void DetachFromRig()
    {
        if (!IsRiding) return;
        IsRiding = false;
        if (OriginParent != null) SceneObject.SetParent(OriginParent);
    }

    private void NoteHome() => (OriginParent, LocalPos) = (SceneObject.Parent, Transform.LocalPosition);

    private void LevelUnloaded(LevelBase level) => DetachFromRig();
}

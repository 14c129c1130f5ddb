namespace Segno.Game;

/// <summary>A mark on the course from which a failed run can go on.</summary>
public class SavePosition : PlayerPosition
{
    [Authored] public Transform? AfterStartCameraSettings;
    [Authored] public float AfterStartCameraTweenDuration;

    /// <summary>The line comes back through this mark, so its time is only known when it is reached.</summary>
    [Authored] public bool goBack;
    [Authored] public bool autoSetTime = true;
    [Authored] public bool autoSetCamRot;
    [Authored] public SavePointsType currentSavePostion = SavePointsType.Crown;
    [Authored] public bool isUseAutoSaveColorAndFogDis;
    [Authored] public bool isUseSelfColorSet;
    [Authored] public bool isUseSelfFogDist;
    [Authored] public float fogDistanceStart;
    [Authored] public float fogDistanceEnd;

    public Signal<SavePosition> OnPositionReached = new();

    public int ID => throw new NotImplementedException();
    public float Percent => throw new NotImplementedException();

    public virtual void InitSavePostion(LevelBase level) => throw new NotImplementedException();
    public void SetID(int id) => throw new NotImplementedException();
    public void ResetCheckpoint() => throw new NotImplementedException();
    public void ReInit() { }
    public void StartsFromThisPoint() => throw new NotImplementedException();
    public void SetSaveSetting() => throw new NotImplementedException();
    public void SaveSetColor() => throw new NotImplementedException();
}

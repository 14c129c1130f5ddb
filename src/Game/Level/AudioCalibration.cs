namespace Segno.Game;

/// <summary>Measures by how much the song is heard later than the line's clock says, and keeps the player's own offset.</summary>
public sealed class AudioCalibration : Component
{
    /// <summary>Seconds that the line and the level clock stay behind.</summary>
    public static float RealTimeLatency => throw new NotImplementedException();

    /// <summary>Frames between two looks at the song's position.</summary>
    public static int MusicTimeFrequency => throw new NotImplementedException();

    public static Signal refreshSynchroAjustUI = new();

    public static AudioCalibration? Instance => SceneSingleton<AudioCalibration>.Instance;

    public void StartRealTimeCalibration(LevelSoundtrack soundtrack, float initialTime) => throw new NotImplementedException();
    public void StopRealTimeCalibration() => throw new NotImplementedException();
    public void SwitchAutoAdjustment() => throw new NotImplementedException();
    public void ChangeCustomOffset(float change) => throw new NotImplementedException();
    public void SetCustomOffset(float targetOffset) => throw new NotImplementedException();
    public void PlayFromSyncPanel() => throw new NotImplementedException();
}

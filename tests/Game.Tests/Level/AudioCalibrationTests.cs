/*
 * Checks that the player's sound offset is limited, announced, kept over a restart and applied as
 * latency while a song is calibrated.
 */
namespace Segno.Game.Tests;

public class AudioCalibrationTests : StageTest
{
    [Fact]
    public void ThePlayersOffsetIsKeptAndUsed()
    {
        var calls = 0;
        AudioCalibration.refreshSynchroAjustUI += () => calls++;
        var calibration = AudioCalibration.Instance!;
        calibration.SetCustomOffset(1.7f);
        Assert.Equal(1, calibration.CustomOffset);
        calibration.SetCustomOffset(-0.98f);
        // -0.98 - 0.05 would be -1.03, so the result shows that a relative change is limited to -1
        // as well.
        calibration.ChangeCustomOffset(-0.05f);
        Assert.Equal(-1, calibration.CustomOffset);
        calibration.SetCustomOffset(0.3f);
        calibration.SwitchAutoAdjustment();
        // Three calls of SetCustomOffset, one relative change and one switch make five, so limited
        // values are announced too.
        Assert.Equal(5, calls);

        Restart();
        BuildStage();
        calibration = AudioCalibration.Instance!;
        Assert.Equal((0.3f, false), (calibration.CustomOffset, calibration.AutoAdjustment));
        var soundtrack = World.Add(new("Song")).Add<LevelSoundtrack>();
        calibration.StartRealTimeCalibration(soundtrack, 0);
        // With automatic adjustment off, the latency is the stored offset with its sign reversed.
        Assert.Equal(-0.3f, AudioCalibration.RealTimeLatency);
        calibration.StopRealTimeCalibration();
        Assert.Equal(0, AudioCalibration.RealTimeLatency);
    }
}

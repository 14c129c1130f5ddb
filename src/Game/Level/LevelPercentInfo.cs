namespace Segno.Game;

/// <summary>The best percent of a level and that of the run under way.</summary>
public sealed class LevelPercentInfo
{
    public LevelBase? Level;

    public int Percent => throw new NotImplementedException();
    public int ActualPercent => throw new NotImplementedException();
    public bool ReachedHighScore => throw new NotImplementedException();

    public void initData(LevelBase? level) => throw new NotImplementedException();
    public void LoadData() => throw new NotImplementedException();
    public void LoadPercent() => throw new NotImplementedException();
    public void RefreshValue() => throw new NotImplementedException();
    public void StartCounting() => throw new NotImplementedException();
    public void StopCounting() => throw new NotImplementedException();
    public void RefreshActualPercent(float percent) => throw new NotImplementedException();
    public void Reached100Percent() => throw new NotImplementedException();
    public void Save() => throw new NotImplementedException();
}

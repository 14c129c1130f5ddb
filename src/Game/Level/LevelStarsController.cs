namespace Segno.Game;

/// <summary>The crowns of a level: those of the run and the best count so far.</summary>
public sealed class LevelStarsController(LevelBase level)
{
    public LevelStar[] Stars => throw new NotImplementedException();
    public int CurrentRunStars => throw new NotImplementedException();
    public int StarsCollected { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }

    public void Reset() => throw new NotImplementedException();
    public void StarReached(int index) => throw new NotImplementedException();
    public bool IsStarUsed(int index) => throw new NotImplementedException();
    public void StarUsed(int index) => throw new NotImplementedException();
    public void Save() => throw new NotImplementedException();
}

/// <summary>State of one crown in a run.</summary>
public struct LevelStar
{
    public bool Reached;
    public bool Used;
}

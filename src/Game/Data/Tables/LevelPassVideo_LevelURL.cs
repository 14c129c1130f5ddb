namespace Segno.Game;

/// <summary>The address of a video that shows a whole level.</summary>
public sealed class LevelPassVideo_LevelURL : LocalBean
{
    public int Id { get; private set; }
    public string URL { get; private set; } = "";

    protected override bool ReadImpl()
    {
        Id = readInt();
        URL = readLocalString();
        return true;
    }
}

/// <summary>The table of <see cref="LevelPassVideo_LevelURL"/>.</summary>
public sealed class LevelPassVideo_LevelURLModel : LocalModel<LevelPassVideo_LevelURL, int>
{
    public override string Filename => nameof(LevelPassVideo_LevelURL);

    public override int GetBeanKey(LevelPassVideo_LevelURL row) => row.Id;
}

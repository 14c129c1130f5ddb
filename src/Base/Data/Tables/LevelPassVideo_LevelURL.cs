namespace Segno.Game;

/// <summary>The address of a video that shows a whole level.</summary>
public sealed class LevelPassVideo_LevelURL : KeyedBean
{
    public string URL { get; private set; } = "";

    protected override void ReadColumns()
    {
        URL = readLocalString();
    }
}

public sealed class LevelPassVideo_LevelURLModel : KeyedModel<LevelPassVideo_LevelURL>;

/*
 * Reads a shop offer as an id and four numbers, 22 bytes with the row length. If two offers share
 * an id, `GetAllBeans` returns both but `GetBeanById` only the later one.
 */
namespace Segno.Game;

/// <summary>An offer of the music-note shop.</summary>
public sealed class MusicialNote_MusicStore : KeyedBean
{
    public int Location { get; private set; }
    public int Type { get; private set; }
    public int Number { get; private set; }
    public int Price { get; private set; }

    protected override void ReadColumns()
    {
        Location = readInt();
        Type = readInt();
        Number = readInt();
        Price = readInt();
    }
}

public sealed class MusicialNote_MusicStoreModel : KeyedModel<MusicialNote_MusicStore>;

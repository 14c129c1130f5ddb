/*
 * Reads shop offers as rows of five whole numbers and keys them by the first.
 */
namespace Segno.Game;

/// <summary>An offer of the music-note shop.</summary>
public sealed class MusicialNote_MusicStore : LocalBean
{
    public int Id { get; private set; }
    public int Location { get; private set; }
    public int Type { get; private set; }
    public int Number { get; private set; }
    public int Price { get; private set; }

    /// <summary>
    /// Each call takes the next column, so Price is right only if the four reads before it stay
    /// complete and in order.
    /// </summary>
    protected override bool ReadImpl()
    {
        Id = readInt();
        Location = readInt();
        Type = readInt();
        Number = readInt();
        Price = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="MusicialNote_MusicStore"/>.</summary>
public sealed class MusicialNote_MusicStoreModel : LocalModel<MusicialNote_MusicStore, int>
{
    /// <summary>
    /// Tied to the class name: renaming the row type renames the requested table too.
    /// </summary>
    public override string Filename => nameof(MusicialNote_MusicStore);

    public override int GetBeanKey(MusicialNote_MusicStore row) => row.Id;
}

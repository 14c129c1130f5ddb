namespace Segno.Game;

/// <summary>A table row with an id in the first column.</summary>
public abstract class KeyedBean : LocalBean
{
    public int Id { get; private set; }

    protected sealed override bool ReadImpl()
    {
        Id = readInt();
        ReadColumns();
        return true;
    }

    /// <summary>Reads all columns after the id, in the order of the file.</summary>
    protected abstract void ReadColumns();
}

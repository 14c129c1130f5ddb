namespace Segno.Game;

/// <summary>A table row whose first column is its number.</summary>
public abstract class KeyedBean : LocalBean
{
    public int Id { get; private set; }

    protected sealed override bool ReadImpl()
    {
        Id = readInt();
        ReadColumns();
        return true;
    }

    /// <summary>Reads the columns after the number, in the order of the file.</summary>
    protected abstract void ReadColumns();
}

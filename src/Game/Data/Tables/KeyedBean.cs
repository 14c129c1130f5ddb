namespace Segno.Game;

/// <summary>A row that begins with the number by which it is found.</summary>
public abstract class KeyedBean : LocalBean
{
    public int Id { get; private set; }

    protected sealed override bool ReadImpl()
    {
        Id = readInt();
        ReadColumns();
        return true;
    }

    /// <summary>Reads the others, in the order of the file.</summary>
    protected abstract void ReadColumns();
}

namespace Segno.Game;

/// <summary>The columns for the position of an offer on the result screen.</summary>
public abstract class OfferOrderBean : KeyedBean
{
    public string Name { get; private set; } = "";
    public int Priority { get; private set; }

    protected override void ReadColumns()
    {
        Name = readLocalString();
        Priority = readInt();
    }
}

namespace Segno.Game;

/// <summary>A table whose rows are found by their numbers.</summary>
public abstract class KeyedModel<Row> : LocalModel<Row, int> where Row : KeyedBean, new()
{
    public override int GetBeanKey(Row row) => row.Id;
}

namespace Segno.Game;

/// <summary>A table whose rows are found by their id.</summary>
public abstract class KeyedModel<Row> : LocalModel<Row, int> where Row : KeyedBean, new()
{
    /// <summary>Returns the rows, sorted by their id.</summary>
    public IEnumerable<Row> GetSortedBeans() => GetAllBeans().OrderBy(static row => row.Id);

    public override int GetBeanKey(Row row) => row.Id;
}

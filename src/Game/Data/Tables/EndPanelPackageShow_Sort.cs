namespace Segno.Game;

/// <summary>The order of the offers under a result.</summary>
public sealed class EndPanelPackageShow_Sort : LocalBean
{
    public int Id { get; private set; }
    public string Name { get; private set; } = "";
    public int Priority { get; private set; }

    protected override bool ReadImpl()
    {
        Id = readInt();
        Name = readLocalString();
        Priority = readInt();
        return true;
    }
}

/// <summary>The table of <see cref="EndPanelPackageShow_Sort"/>.</summary>
public sealed class EndPanelPackageShow_SortModel : LocalModel<EndPanelPackageShow_Sort, int>
{
    public override string Filename => nameof(EndPanelPackageShow_Sort);

    public override int GetBeanKey(EndPanelPackageShow_Sort row) => row.Id;
}

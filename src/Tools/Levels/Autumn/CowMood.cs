namespace Segno.Tools;

/// <summary>The expression of the cow's face.</summary>
internal enum CowMood
{
    Worried,

    /// <summary>The cow cries out.</summary>
    Afraid,

    /// <summary>The cow laughs.</summary>
    Glad,

    /// <summary>The cow smiles with closed eyes.</summary>
    Proud,
}

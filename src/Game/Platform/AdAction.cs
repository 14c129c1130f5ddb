namespace Segno.Game;

// Reports of the platform, named by what comes with them. Only the platform object and the parts around it use these; the game hears of the same
// by the events of PluginManager.

/// <summary>Something has happened; nothing comes with it.</summary>
public delegate void AdAction();

/// <summary>A number comes with it, such as the points that were earned.</summary>
public delegate void AdActionInt(int value);

/// <summary>A text comes with it, such as the button that was chosen.</summary>
public delegate void AdActionString(string text);

/// <summary>Two texts, such as the entries of a prompt.</summary>
public delegate void AdActionDoubleString(string first, string second);

/// <summary>Three texts.</summary>
public delegate void AdActionTripleString(string first, string second, string third);

/// <summary>Any number of texts, such as the programs that were found.</summary>
public delegate void AdActionStrings(string[] texts);

/// <summary>One value of any type.</summary>
public delegate void AdActionGeneric1<in T>(T value);

/// <summary>Two values of any types.</summary>
public delegate void AdActionGeneric2<in T1, in T2>(T1 first, T2 second);

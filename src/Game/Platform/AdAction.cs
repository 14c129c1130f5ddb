namespace Segno.Game;

// Delegates for events of the platform object, named by their arguments. The game listens to the events of PluginManager instead.

/// <summary>An event without arguments.</summary>
public delegate void AdAction();

/// <summary>An event with a number, such as the points that were earned.</summary>
public delegate void AdActionInt(int value);

/// <summary>An event with a text, such as the button that was pressed.</summary>
public delegate void AdActionString(string text);

/// <summary>An event with two texts, such as the entries of a prompt.</summary>
public delegate void AdActionDoubleString(string first, string second);

/// <summary>An event with three texts.</summary>
public delegate void AdActionTripleString(string first, string second, string third);

/// <summary>An event with any number of texts, such as the installed apps that were found.</summary>
public delegate void AdActionStrings(string[] texts);

/// <summary>An event with one value of any type.</summary>
public delegate void AdActionGeneric1<in T>(T value);

/// <summary>An event with two values of any types.</summary>
public delegate void AdActionGeneric2<in T1, in T2>(T1 first, T2 second);

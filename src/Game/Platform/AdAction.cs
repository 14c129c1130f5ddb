namespace Segno.Game;

// Types of callbacks for the events of the platform, named by their arguments.

public delegate void AdAction();

public delegate void AdActionInt(int value);

public delegate void AdActionString(string text);

public delegate void AdActionDoubleString(string first, string second);

public delegate void AdActionTripleString(string first, string second, string third);

public delegate void AdActionStrings(string[] texts);

public delegate void AdActionGeneric1<in T>(T value);

public delegate void AdActionGeneric2<in T1, in T2>(T1 first, T2 second);

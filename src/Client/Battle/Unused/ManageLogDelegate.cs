namespace Qel.Client.App;

/// <summary>Hears what the simulation complains of: the address of a line in UTF-8, ended by a zero byte.</summary>
public delegate void ManageLogDelegate(nint log);

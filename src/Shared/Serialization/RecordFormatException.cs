namespace Qel.Shared.Serialization;

/// <summary>Data from a server or a file that doesn't hold what was asked for: cut off, damaged, forged or of another type.</summary>
public sealed class RecordFormatException(string message, Exception? inner = null) : Exception(message, inner);

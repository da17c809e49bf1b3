using Qel.Engine;

namespace Qel.Client;

/// <summary>A place for others, which stand where they say themselves.</summary>
public sealed class Panel : Element;

using CustomUI;

namespace Vexo.CustomUI;

/// <summary>The name that some screens know <see cref="NumImage"/> by.</summary>
public sealed class VexoUICounter : NumImage;

/// <summary>The name that some screens know <see cref="NumImageInt"/> by.</summary>
public sealed class VexoUICounterInt : NumImageInt;

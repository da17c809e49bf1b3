using Vexo.CustomUI;

namespace CustomUI;

/// <inheritdoc/>
public abstract class NumImageBase : VexoUICounterBase;

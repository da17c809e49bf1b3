/// <summary>The same as <see cref="LocalizeText"/> for a label that obeys no tags, and only once.</summary>
public sealed class LocalizeSystemText : Component
{
    /// <inheritdoc cref="LocalizeText.Index"/>
    public int Index { get; init; }

    protected override void OnStart()
    {
        if (SceneObject.Get<PlainLabel>() is { } label)
            label.Text = LocalizeText.Convert(label.Text, Index);
    }
}

namespace Qel.Client.App;

/// <summary>What a unit that can draw says. Its sheet is named like its model; who has none is silent.</summary>
public sealed class UnitVoice
{
    private readonly string _name = "";
    private readonly string _side;
    private readonly bool _enable;

    public UnitVoice(MstUnitEnum id, bool isEnemy)
    {
        _side = isEnemy ? "_enemy" : "";
        if (MasterdataManager.Get<MstUnitRecord>((int)id) is not { DrawId: not 0, ModelName: { } model }
            || model.Split('_') is not [_, var name])
        {
            return;
        }

        _name = "voice_" + name.ToLowerInvariant();
        _enable = Assets.Find<object>($"Audio/Voice/{_name}.acb") is not null;
    }

    public void Summon(Vector2 pan) => Say("_summon" + _side, pan);

    public void Draw(Vector2 pan) => Say("_draw_attack" + _side, pan);

    public void LvUp(Vector2 pan) => Say("_levelup", pan);

    private void Say(string line, Vector2 pan)
    {
        if (_enable)
            UnitAudio.PlayVoice(_name + line, pan);
    }
}

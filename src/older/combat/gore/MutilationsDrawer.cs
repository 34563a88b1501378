/// <summary>Passes what is painted on a body part on to the skins that cover it.</summary>
public sealed class MutilationsDrawer : Component
{
    [Authored] internal CharacterAppearance _characterAppearance = null!;
    [Authored] internal List<HumanBodyPart> _limbs = [];

    protected override void WhenEnabled() => _limbs.ForEach(limb => limb.PaintSignal += Draw);

    protected override void WhenDisabled() => _limbs.ForEach(limb => limb.PaintSignal -= Draw);

    private void Draw(PaintData paint, IPaintable painted)
    {
        foreach (Skin skin in _characterAppearance.GetSkinsByMaterial(paint.PaintMaterialType))
        {
            if (skin.BodyParts.Contains(((HumanBodyPart)painted).BodyPartType))
                skin.Paint(paint);
        }
    }
}

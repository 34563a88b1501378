/// <summary>What a humanoid's skins are tagged with, so that a descriptor can choose among them.</summary>
public enum Race { None, American, Euro, Slav, Asian, Arab, African }

// The properties of an analytics event, in the order in which they were added: as they are handed on, and as they are built.
global using EventData = System.Collections.Generic.IReadOnlyDictionary<string, object?>;
global using EventMap = System.Collections.Generic.Dictionary<string, object?>;
